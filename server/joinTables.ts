import { readdir, readFile, rename, stat, writeFile } from "node:fs/promises";
import { join } from "node:path";

/** By folder: the version of its tables that has been joined last. */
const joined = new Map<string, { version: string; done: Promise<void> }>();

async function readTable(path: string): Promise<unknown> {
  try {
    return JSON.parse(await readFile(path, "utf8")) as unknown;
  } catch {
    // Left out: who asks for it alone hears what's wrong with it.
    return undefined;
  }
}

async function write(folder: string, names: readonly string[], file: string): Promise<void> {
  const tables = await Promise.all(names.map(async (name) => [name, await readTable(join(folder, name))] as const));
  await writeFile(`${file}.next`, JSON.stringify(Object.fromEntries(tables)));
  await rename(`${file}.next`, file);
}

/** Lays all tables of a folder into one file, by their names; anew when one has changed. A phone is busier with seventy files than with what they hold. */
export async function joinTables(folder: string, file: string): Promise<void> {
  const names = (await readdir(folder)).filter((name) => name.endsWith(".json"));
  const stats = await Promise.all(names.map((name) => stat(join(folder, name))));
  const version = names.map((name, index) => `${name} ${stats[index].mtimeMs} ${stats[index].size}`).join();
  let last = joined.get(folder);
  if (last?.version !== version) joined.set(folder, (last = { version, done: write(folder, names, file) }));
  last.done.catch(() => joined.delete(folder));
  await last.done;
}
