import { readdir, readFile } from "node:fs/promises";
import { join } from "node:path";
import { fileURLToPath } from "node:url";

const root = fileURLToPath(new URL("../../", import.meta.url));

const COMMENT = /\/\*[^]*?\*\/|^\s*\/\/.*$/gm;

/** All different characters in the tables, layouts and code of some folders, sorted. Comments are left out. */
export async function charactersIn(...folders: string[]): Promise<string> {
  const files = await Promise.all(
    folders.map(async (folder) => (await readdir(join(root, folder), { recursive: true })).map((file) => join(root, folder, file))),
  );
  const withTexts = files.flat().filter((file) => /\.(ts|json|html)$/.test(file) && !/navMesh|\.test\.ts$/.test(file));
  const texts = await Promise.all(withTexts.map((file) => readFile(file, "utf8")));
  return [...new Set(texts.join("\n").replace(COMMENT, ""))].toSorted().join("");
}
