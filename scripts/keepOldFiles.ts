import { existsSync } from "node:fs";
import { cp, readdir, readFile, writeFile } from "node:fs/promises";
import { join } from "node:path";

/** Time for which files of earlier builds are kept in ms, for pages that are still open. */
const MAX_AGE = 7 * 24 * 3600_000;
/** List of the old files, with the time of their replacement. */
const LIST_FILE = "kept.json";

/** Copies files that the new build lacks from the last one. */
export async function keepOldFiles(last: string, next: string, now = Date.now()): Promise<void> {
  if (!existsSync(last)) return;
  const list = join(last, LIST_FILE);
  const before = existsSync(list) ? (JSON.parse(await readFile(list, "utf8")) as Record<string, number>) : {};
  const fresh = new Set(await readdir(next, { recursive: true }));
  const kept: Record<string, number> = {};
  for (const name of await readdir(last, { recursive: true })) {
    const since = before[name] ?? now;
    const isFile = /\.\w+$/.test(name) && name !== LIST_FILE;
    // Compressed copies of replaced files are outdated.
    const isReplaced = fresh.has(name.replace(/\.(br|gz)$/, ""));
    if (!isFile || isReplaced || now - since > MAX_AGE) continue;
    kept[name] = since;
    await cp(join(last, name), join(next, name), { preserveTimestamps: true });
  }
  await writeFile(join(next, LIST_FILE), JSON.stringify(kept));
}
