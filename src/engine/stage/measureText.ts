interface Measurer {
  font: string;
  measureText(text: string): { width: number };
}

/** In Node the same measurements come from a canvas without a screen, which only tests and tools have. */
function openMeasurer(): Measurer {
  if (typeof document !== "undefined") return document.createElement("canvas").getContext("2d")!;
  const { createRequire } = process.getBuiltinModule("node:module");
  const { createCanvas } = createRequire(import.meta.url)("@napi-rs/canvas") as typeof import("@napi-rs/canvas");
  return createCanvas(1, 1).getContext("2d");
}

let measurer: Measurer | undefined;
const widths = new Map<string, number>();
const MOST_KEPT = 20_000;

/** Width in pixels; `font` as CSS writes it. */
export function measureText(text: string, font: string): number {
  const key = `${font}\n${text}`;
  let width = widths.get(key);
  if (width === undefined) {
    measurer ??= openMeasurer();
    if (measurer.font !== font) measurer.font = font;
    width = measurer.measureText(text).width;
    if (widths.size > MOST_KEPT) widths.clear();
    widths.set(key, width);
  }
  return width;
}

/** To be called when a font has arrived. */
export function forgetTextWidths(): void {
  widths.clear();
}
