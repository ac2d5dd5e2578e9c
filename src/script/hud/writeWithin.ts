import type { Label } from "../../engine/stage/Label.ts";

/** Writes as much of a text as there is room for, in pixels of the label. */
export function writeWithin(label: Label, text: string, room: number): void {
  const letters = Array.from(text);
  label.text = text;
  while (label.textWidth > room && letters.pop()) label.text = `${letters.join("")}…`;
}
