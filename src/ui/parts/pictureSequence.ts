import type { KeyFrame } from "../../engine/stage/LayoutRecord.ts";

/** Key frames that show one picture each: `path` followed by 00, 01, 02 … */
export function pictureSequence(path: string, count: number): KeyFrame[] {
  return Array.from({ length: count }, (_, frame) => [frame, `${path}${String(frame).padStart(2, "0")}.png`]);
}
