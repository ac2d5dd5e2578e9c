import { assign } from "../../engine/base/assign.ts";
import type { Label } from "../../engine/stage/Label.ts";

/** Pixels of the stage. */
const LARGEST = 26;
const LINE = 1.2;

/** Writes a name with its letters one below the other, as large as the label is high. */
export function writeUpright(label: Label, name: string): void {
  const size = Math.min(LARGEST, Math.floor(label.height / LINE / Array.from(name).length));
  assign(label, { text: name, fontSize: size, width: Math.ceil(size * LINE) });
}
