import { assign } from "../../engine/base/assign.ts";
import type { Label } from "../../engine/stage/Label.ts";

/** Font size in pixels, and line height as a multiple of it. */
const LARGEST_FONT = 26;
const LINE_SPACING = 1.2;

/** Writes a name vertically, with a font size that fits the height of the label. */
export function writeUpright(label: Label, name: string): void {
  const size = Math.min(LARGEST_FONT, Math.floor(label.height / LINE_SPACING / Array.from(name).length));
  assign(label, { text: name, fontSize: size, width: Math.ceil(size * LINE_SPACING) });
}
