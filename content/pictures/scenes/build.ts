/**
 * Renders the backgrounds into public/: `npm run content -- backgrounds`, which takes half an hour. Run by itself with
 * parts of paths as arguments, it renders only these.
 */
import { readFile } from "node:fs/promises";
import { Brush } from "../kit/Brush.ts";
import { writePicture } from "../output/writePicture.ts";
import { backgrounds } from "./backgrounds.ts";
import { composePicture } from "./light/composePicture.ts";
import { renderStage } from "./light/renderStage.ts";

/** Rays for each pixel of the light. */
const SAMPLE_COUNT = 14;

const sizes = JSON.parse(await readFile(new URL("../../../public/res/pictures.json", import.meta.url), "utf8")) as Record<
  string,
  [number, number]
>;
const wanted = process.argv.slice(2);
for (const [path, { scene, mood, finish }] of Object.entries(backgrounds)) {
  if (wanted.length && !wanted.some((part) => path.includes(part))) continue;
  const brush = new Brush(...sizes[path]);
  brush.context.drawImage(composePicture(await renderStage(scene, ...sizes[path], SAMPLE_COUNT), mood), 0, 0, ...sizes[path]);
  finish?.(brush);
  await writePicture(path, brush.finish());
  console.log(path);
}
