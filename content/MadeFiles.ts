import { readdirSync, readFileSync, writeFileSync } from "node:fs";
import { looksSame } from "./looksSame.ts";

const PICTURE = /\.(png|jpg|webp)$/;

type Files = ReadonlyMap<string, Buffer>;

/** Everything that a step may write. */
function readFiles(): Files {
  const paths = ["public", "cfg", "content/castle/surfaces"].flatMap((folder) =>
    readdirSync(folder, { recursive: true, withFileTypes: true })
      .filter((entry) => entry.isFile())
      .map(({ parentPath, name }) => `${parentPath}/${name}`),
  );
  return new Map(paths.map((path) => [path, readFileSync(path)]));
}

/** Puts pictures back that look as before: a step whose sources have hardly changed would renew them all. Returns what there is then. */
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

/** What the programs under content/ have made, as it was when somebody last looked. */
export class MadeFiles {
  private files = readFiles();

  /** A line for each file that has changed since then. A picture that looks as before is put back, and has not changed. */
  async findChanges(): Promise<string[]> {
    const before = this.files;
    this.files = await keepUnchangedLooks(before, readFiles());
    return changes(before, this.files);
  }
}
