import { readdirSync, readFileSync, writeFileSync } from "node:fs";
import { looksSame } from "./looksSame.ts";

const PICTURE = /\.(png|jpg|webp)$/;

type Files = ReadonlyMap<string, Buffer>;

/** Reads all files that a step may write. */
function readFiles(): Files {
  const paths = ["public", "cfg", "content/castle/surfaces"].flatMap((folder) =>
    readdirSync(folder, { recursive: true, withFileTypes: true })
      .filter((entry) => entry.isFile())
      .map(({ parentPath, name }) => `${parentPath}/${name}`),
  );
  return new Map(paths.map((path) => [path, readFileSync(path)]));
}

/** Restores pictures whose new version looks the same, and returns the resulting files. */
async function keepUnchangedLooks(before: Files, after: Files): Promise<Files> {
  const kept = new Map(after);
  for (const [path, now] of after) {
    const old = before.get(path);
    if (!old || old.equals(now) || !PICTURE.test(path) || !(await looksSame(old, now))) continue;
    writeFileSync(path, old);
    kept.set(path, old);
  }
  return kept;
}

function changes(before: Files, after: Files): string[] {
  const kilobytes = (size: number): string => `${Math.round(size / 1024)} kB`;
  return [...new Set([...before.keys(), ...after.keys()])].toSorted().flatMap((path) => {
    const [old, now] = [before.get(path), after.get(path)];
    if (!now) return [`gone     ${path}`];
    if (!old) return [`new      ${path}, ${kilobytes(now.length)}`];
    return old.equals(now) ? [] : [`changed  ${path}, ${kilobytes(old.length)} to ${kilobytes(now.length)}`];
  });
}

/** The files that the programs under content/ make, and what has changed in them. */
export class MadeFiles {
  private files = readFiles();

  /** Returns a line for each file that has changed since the last call. Restores pictures that look the same. */
  async findChanges(): Promise<string[]> {
    const before = this.files;
    this.files = await keepUnchangedLooks(before, readFiles());
    return changes(before, this.files);
  }
}
