import type * as Canvas from "@napi-rs/canvas";
import { gameFont } from "./gameFont.ts";

interface Measurer {
  font: string;
  measureText(text: string): { width: number };
}

/** In Node, for tests and tools, a canvas library measures the same font. */
function openMeasurerInNode(): Measurer {
  const require = process.getBuiltinModule("node:module").createRequire(import.meta.url);
  const { createCanvas, GlobalFonts } = require("@napi-rs/canvas") as typeof Canvas;
  for (const { family, file } of Object.values(gameFont)) {
    GlobalFonts.registerFromPath(require.resolve(`../../../public/${file}`), family);
  }
  return createCanvas(1, 1).getContext("2d");
}

const openMeasurer = (): Measurer =>
  typeof document === "undefined" ? openMeasurerInNode() : document.createElement("canvas").getContext("2d")!;

let measurer: Measurer | undefined;
const widths = new Map<string, number>();
const MAX_CACHED_WIDTHS = 20_000;

/** Width of a text in pixels. `font`: as in CSS. */
export function measureText(text: string, font: string): number {
  const key = `${font}\n${text}`;
  let width = widths.get(key);
  if (width === undefined) {
    measurer ??= openMeasurer();
    if (measurer.font !== font) measurer.font = font;
    width = measurer.measureText(text).width;
    if (widths.size > MAX_CACHED_WIDTHS) widths.clear();
    widths.set(key, width);
  }
  return width;
}

/** Clears the cache after a font was loaded. */
export function forgetTextWidths(): void {
  widths.clear();
  measurer = undefined;
}
