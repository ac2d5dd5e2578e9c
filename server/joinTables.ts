import { readdir, readFile, rename, stat, writeFile } from "node:fs/promises";
import { join } from "node:path";
import { promisify } from "node:util";
import { gzip } from "node:zlib";

/** ms for which nobody looks whether a table has changed: strangers may ask as often as they like. */
const TRUSTED = 1000;

/** By folder: the version of its tables that has been joined last. */
const joined = new Map<string, { version: string; done: Promise<void> }>();
/** By folder: the last look at it, and when that was. */
const looks = new Map<string, { at: number; done: Promise<void> }>();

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
  const text = JSON.stringify(Object.fromEntries(tables));
  // The copy first: browsers know a new version by the time of the file itself.
  for (const [path, content] of [
    [`${file}.gz`, await promisify(gzip)(text)],
    [file, text],
  ] as const) {
    await writeFile(`${path}.next`, content);
    await rename(`${path}.next`, path);
  }
}

async function look(folder: string, file: string): Promise<void> {
  const names = (await readdir(folder)).filter((name) => name.endsWith(".json"));
  const stats = await Promise.all(names.map((name) => stat(join(folder, name))));
  const version = names.map((name, index) => `${name} ${stats[index].mtimeMs} ${stats[index].size}`).join();
  let last = joined.get(folder);
  if (last?.version !== version) joined.set(folder, (last = { version, done: write(folder, names, file) }));
  last.done.catch(() => joined.delete(folder));
  await last.done;
}

/**
 * Lays all tables of a folder into one file, by their names, with a compressed copy; anew when one has changed. A phone is busier with seventy
 * files than with what they hold.
 */
export function joinTables(folder: string, file: string, now = performance.now()): Promise<void> {
  const last = looks.get(folder);
  if (last && now - last.at < TRUSTED) return last.done;
  const done = look(folder, file);
  looks.set(folder, { at: now, done });
  return done;
}
