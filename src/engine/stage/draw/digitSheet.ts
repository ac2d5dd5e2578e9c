/*
 * Draws a fixed set of characters side by side on a canvas and cuts it into one texture per
 * character, so that changing numbers need no new drawing of text. `digitSheet` returns the sheet
 * for a label's style and draws it at the first request; `isNumber` tells beforehand whether a
 * text can be composed from it.
 */
import { CanvasTextMetrics, Rectangle, Texture } from "pixi.js";
import { assign } from "../../base/assign.ts";
import type { Label } from "../Label.ts";
import { measureText } from "../measureText.ts";

/** Characters of counting numbers, such as "2.5/4秒". */
const SHEET_CHARACTERS = "0123456789.:/%s秒";
/** Space around each character in pixels. */
export const PADDING = 4;

interface Digit {
  texture: Texture;
  /** Distance to the next character in pixels. */
  advance: number;
}

export type DigitSheet = ReadonlyMap<string, Digit>;

const sheets = new Map<string, DigitSheet>();

/** Whether a text only has characters of the sheets. */
export const isNumber = (text = ""): boolean =>
  text !== "" && [...text].every((character) => SHEET_CHARACTERS.includes(character));

/** The characters in the style of a label, cached. `resolution`: pixels per unit of the stage. */
export function digitSheet(label: Label, resolution: number): DigitSheet {
  const { cssFont, color, stroke, strokeColor, lineHeight } = label;
  // Must contain all that `drawSheet` reads from the label, or labels would get a sheet in another
  // style.
  const key = `${cssFont} ${color} ${stroke} ${strokeColor} ${lineHeight} ${resolution}`;
  let sheet = sheets.get(key);
  if (!sheet) sheets.set(key, (sheet = drawSheet(label, resolution)));
  return sheet;
}

function drawSheet({ cssFont, color, stroke, strokeColor, lineHeight }: Label, resolution: number): DigitSheet {
  const { ascent, fontSize } = CanvasTextMetrics.measureFont(cssFont);
  const advances = [...SHEET_CHARACTERS].map((character) => measureText(character, cssFont));
  // With a widest character of 20, a stroke of 4 and a resolution of 2, a cell has (20 + 4 + 8) *
  // 2 = 64 pixels.
  const cell = Math.ceil((Math.max(...advances) + stroke + PADDING * 2) * resolution);
  const height = Math.ceil((Math.max(lineHeight, fontSize) + stroke + PADDING * 2) * resolution);
  const canvas = assign(document.createElement("canvas"), { width: cell * SHEET_CHARACTERS.length, height });
  const context = canvas.getContext("2d")!;
  assign(context, { font: cssFont, fillStyle: color, strokeStyle: strokeColor, lineWidth: stroke, lineJoin: "round" });
  // Spare line height is split evenly: a line of 30 with a font of 24 moves the text down by 3.
  const baseline = PADDING + stroke / 2 + ascent + Math.max(0, lineHeight - fontSize) / 2;
  const { source } = Texture.from(canvas);
  return new Map(
    advances.map((advance, i) => {
      context.setTransform(resolution, 0, 0, resolution, i * cell, 0);
      // The fill comes second to cover the inner half of the outline.
      if (stroke) context.strokeText(SHEET_CHARACTERS[i], PADDING + stroke / 2, baseline);
      context.fillText(SHEET_CHARACTERS[i], PADDING + stroke / 2, baseline);
      return [
        SHEET_CHARACTERS[i],
        { texture: new Texture({ source, frame: new Rectangle(i * cell, 0, cell, height) }), advance },
      ];
    }),
  );
}
