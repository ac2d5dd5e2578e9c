import type { Label } from "../../engine/stage/Label.ts";

/** Sets the text of a label and cuts it to a width in pixels. */
export function writeWithin(label: Label, text: string, room: number): void {
  const letters = Array.from(text);
  label.text = text;
  while (label.textWidth > room && letters.pop()) label.text = `${letters.join("")}…`;
}
