import { TextStyle } from "pixi.js";
import { familyOf } from "../gameFont.ts";
import type { Label } from "../Label.ts";

const styles = new Map<string, TextStyle>();

/** Style of a label's text. Equal styles share an object, so that equal texts are measured once. */
export function textStyleOf(
  { bold, italic, fontSize, lineHeight, stroke, strokeColor, align }: Label,
  fill: string,
): TextStyle {
  const key = [bold, italic, fontSize, lineHeight, stroke, strokeColor, align, fill].join();
  let style = styles.get(key);
  if (style) return style;
  style = new TextStyle({
    fontFamily: familyOf(bold),
    fontWeight: bold ? "bold" : "normal",
    fontStyle: italic ? "italic" : "normal",
    stroke: stroke ? { color: strokeColor, width: stroke, join: "round" } : undefined,
    fontSize,
    lineHeight,
    align,
    fill,
    padding: 4,
  });
  styles.set(key, style);
  return style;
}
