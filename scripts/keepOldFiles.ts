import { existsSync } from "node:fs";
import { cp, readdir, readFile, writeFile } from "node:fs/promises";
import { join } from "node:path";

/** ms for which files of earlier builds stay: pages that are open still ask for them. */
const KEPT = 7 * 24 * 3600_000;
/** Says since when each of them has been out of use. */
const LIST = "kept.json";

/** Copies what the new build no longer has from the last one. */
export async function keepOldFiles(last: string, next: string, now = Date.now()): Promise<void> {
  if (!existsSync(last)) return;
  const list = join(last, LIST);
  const before = existsSync(list) ? (JSON.parse(await readFile(list, "utf8")) as Record<string, number>) : {};
  const fresh = new Set(await readdir(next, { recursive: true }));
  const kept: Record<string, number> = {};
  for (const name of await readdir(last, { recursive: true })) {
    const since = before[name] ?? now;
    const isFile = /\.\w+$/.test(name) && name !== LIST;
    // The compressed copy of an old file must not stand beside a new one.
    const isReplaced = fresh.has(name.replace(/\.(br|gz)$/, ""));
    if (!isFile || isReplaced || now - since > KEPT) continue;
    kept[name] = since;
    await cp(join(last, name), join(next, name), { preserveTimestamps: true });
  }
  await writeFile(join(next, LIST), JSON.stringify(kept));
}
