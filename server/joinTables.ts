import { readdir, readFile, rename, stat, writeFile } from "node:fs/promises";
import { join } from "node:path";
import { promisify } from "node:util";
import { gzip } from "node:zlib";

/** Minimum time between two checks for changes, in ms. Limits the work for many requests. */
const CHECK_INTERVAL = 1000;

/** Last joined version of each folder. */
const joined = new Map<string, { version: string; done: Promise<void> }>();
/** Last check of each folder. */
const looks = new Map<string, { at: number; done: Promise<void> }>();

async function readTable(path: string): Promise<unknown> {
  try {
    return JSON.parse(await readFile(path, "utf8")) as unknown;
  } catch {
    // Skipped; requesting the table itself shows the error.
    return undefined;
  }
}

async function write(folder: string, names: readonly string[], file: string): Promise<void> {
  const tables = await Promise.all(names.map(async (name) => [name, await readTable(join(folder, name))] as const));
  const text = JSON.stringify(Object.fromEntries(tables));
  // The file itself is written last, since browsers recognise a new version by its time.
  for (const [path, content] of [
    [`${file}.gz`, await promisify(gzip)(text)],
    [file, text],
  ] as const) {
    await writeFile(`${path}.next`, content);
    await rename(`${path}.next`, path);
  }
}

async function checkFolder(folder: string, file: string): Promise<void> {
  const names = (await readdir(folder)).filter((name) => name.endsWith(".json"));
  const stats = await Promise.all(names.map((name) => stat(join(folder, name))));
  const version = names.map((name, index) => `${name} ${stats[index].mtimeMs} ${stats[index].size}`).join();
  let last = joined.get(folder);
  if (last?.version !== version) joined.set(folder, (last = { version, done: write(folder, names, file) }));
  last.done.catch(() => joined.delete(folder));
  await last.done;
}

/**
 * Writes all tables of a folder to one file with a compressed copy, if one has changed. Phones load one file faster
 * than seventy.
 */
export function joinTables(folder: string, file: string, now = performance.now()): Promise<void> {
  const last = looks.get(folder);
  if (last && now - last.at < CHECK_INTERVAL) return last.done;
  const done = checkFolder(folder, file);
  looks.set(folder, { at: now, done });
  return done;
}
