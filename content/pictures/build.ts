/**
 * Draws the pictures of the screens into public/: `npm run content -- drawings`. Run by itself with parts of paths as
 * arguments, it draws only the pictures whose path contains one of them, and the atlases that hold these.
 */
import { readFile, writeFile } from "node:fs/promises";
import { writeAtlas } from "./output/writeAtlas.ts";
import { writePicture } from "./output/writePicture.ts";
import { drawings } from "./drawings.ts";
import { Brush } from "./kit/Brush.ts";

const read = async <T>(file: string): Promise<T> =>
  JSON.parse(await readFile(new URL(`../../public/${file}`, import.meta.url), "utf8")) as T;
const sizes = await read<Record<string, [number, number]>>("res/pictures.json");
const loose = new Set(await read<string[]>("res/unpack.json"));
const wanted = process.argv.slice(2);
const isWanted = (path: string): boolean => !wanted.length || wanted.some((part) => path.includes(part));

const ATLASES = ["game", "gameiii", "commercializeiii", "commercializeIV"];
const atlasOf = (path: string): string | undefined => (loose.has(path) ? undefined : ATLASES.find((name) => path.startsWith(`${name}/`)));

/** Blurred pictures, which are stored at half their size. */
const BLURRED_PICTURES = /main_door_\d|wenli_|obtain_band/;

function draw(path: string) {
  const brush = new Brush(...sizes[path]);
  drawings[path](brush);
  return brush.finish(BLURRED_PICTURES.test(path) ? 0.5 : 1);
}

/** A new picture takes the size of one whose path differs only in its number. */
function findSize(path: string): [number, number] {
  const seriesOf = (name: string) => name.replace(/\d+/g, "#");
  const sibling = Object.keys(sizes).find((other) => seriesOf(other) === seriesOf(path));
  if (!sibling) throw new Error(`Give ${path} a size in public/res/pictures.json`);
  return sizes[sibling];
}

const paths = Object.keys(drawings).toSorted();
const unsized = paths.filter((path) => !sizes[path]);
for (const path of unsized) sizes[path] = findSize(path);
if (unsized.length) {
  const lines = Object.entries(sizes).map(([path, [width, height]]) => `  ${JSON.stringify(path)}: [${width}, ${height}]`);
  await writeFile(new URL("../../public/res/pictures.json", import.meta.url), `{\n${lines.toSorted().join(",\n")}\n}\n`);
}

for (const path of paths) if (!atlasOf(path) && isWanted(path)) await writePicture(path, draw(path));
for (const name of ATLASES) {
  const members = paths.filter((path) => atlasOf(path) === name);
  if (members.some(isWanted))
    await writeAtlas(
      name,
      members.map((path) => ({ path, canvas: draw(path) })),
    );
}
