import { CanvasTextMetrics, Rectangle, Texture } from "pixi.js";
import { assign } from "../../base/assign.ts";
import type { Label } from "../Label.ts";
import { measureText } from "../measureText.ts";

/** What numbers that count are made of, as in "2.5/4秒". */
const CHARACTERS = "0123456789.:/%s秒";
/** Pixels free round each character. */
export const FREE = 4;

export interface Digit {
  texture: Texture;
  /** Pixels to the next character. */
  advance: number;
}

export type DigitSheet = ReadonlyMap<string, Digit>;

const sheets = new Map<string, DigitSheet>();

/** Whether sheets have all that a text is made of. */
export const isNumber = (text = ""): boolean =>
  text !== "" && [...text].every((character) => CHARACTERS.includes(character));

/** Each character as the label would draw it, `resolution` times as fine as the stage. Labels that look alike share them. */
export function digitSheet(label: Label, resolution: number): DigitSheet {
  const { cssFont, color, stroke, strokeColor, lineHeight } = label;
  const key = `${cssFont} ${color} ${stroke} ${strokeColor} ${lineHeight} ${resolution}`;
  let sheet = sheets.get(key);
  if (!sheet) sheets.set(key, (sheet = drawSheet(label, resolution)));
  return sheet;
}

function drawSheet({ cssFont, color, stroke, strokeColor, lineHeight }: Label, resolution: number): DigitSheet {
  const { ascent, fontSize } = CanvasTextMetrics.measureFont(cssFont);
  const advances = [...CHARACTERS].map((character) => measureText(character, cssFont));
  const cell = Math.ceil((Math.max(...advances) + stroke + FREE * 2) * resolution);
  const height = Math.ceil((Math.max(lineHeight, fontSize) + stroke + FREE * 2) * resolution);
  const canvas = assign(document.createElement("canvas"), { width: cell * CHARACTERS.length, height });
  const context = canvas.getContext("2d")!;
  assign(context, { font: cssFont, fillStyle: color, strokeStyle: strokeColor, lineWidth: stroke, lineJoin: "round" });
  const baseline = FREE + stroke / 2 + ascent + Math.max(0, lineHeight - fontSize) / 2;
  const { source } = Texture.from(canvas);
  return new Map(
    advances.map((advance, i) => {
      context.setTransform(resolution, 0, 0, resolution, i * cell, 0);
      if (stroke) context.strokeText(CHARACTERS[i], FREE + stroke / 2, baseline);
      context.fillText(CHARACTERS[i], FREE + stroke / 2, baseline);
      return [
        CHARACTERS[i],
        { texture: new Texture({ source, frame: new Rectangle(i * cell, 0, cell, height) }), advance },
      ];
    }),
  );
}
