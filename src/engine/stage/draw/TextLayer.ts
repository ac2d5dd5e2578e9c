import { CanvasTextMetrics, Container, Graphics, Text } from "pixi.js";
import type { Label } from "../Label.ts";
import { measureText } from "../measureText.ts";
import type { Node2D } from "../Node2D.ts";
import { TextField } from "../TextField.ts";
import { DigitRow } from "./DigitRow.ts";
import { isNumber } from "./digitSheet.ts";
import type { Layer } from "./Layer.ts";
import { sharpness } from "./sharpness.ts";
import { textStyleOf } from "./textStyle.ts";

/**
 * What tells the height of a font: its tallest and its deepest letters. The library's own choice holds some that the
 * game's font lacks, for which browsers search the device's fonts, at each size anew.
 */
CanvasTextMetrics.METRICS_STRING = "|q";

const SHIFT = { left: 0, center: 0.5, right: 1, top: 0, middle: 0.5, bottom: 1 };

/**
 * How much larger than its own size a node stands on the stage. Texts that grow and shrink aren't drawn anew for it. In
 * quarters: a number that counts on a button while that swells would need new digits for each size.
 */
function enlargement(node: Node2D): number {
  let scale = 1;
  for (let at: Node2D | undefined = node; at; at = at.parent) scale *= Math.abs(at.scaleX);
  return Math.min(2, Math.max(1, Math.round(scale * 4) / 4));
}

const isDigits = (lines: readonly string[]): boolean => lines.length === 1 && isNumber(lines[0]);

/** The text of a label, in the lines that the label broke it into. */
export class TextLayer implements Layer {
  readonly view = new Container();
  private readonly label: Label;
  private readonly text = new Text();
  /** Shows numbers, which would each cost a drawing of their own. */
  private readonly digits = new DigitRow();
  private underline: Graphics | undefined;
  /** What is drawn: these lines, in this look. */
  private lines: readonly string[] = [];
  private look = "";

  constructor(label: Label) {
    this.label = label;
    this.view.addChild(this.text, this.digits.view);
  }

  update(): void {
    const label = this.label;
    const { lines, strokeColor, align, underline } = label;
    this.view.visible = lines.some(Boolean) && !(label instanceof TextField && label.focus);
    if (!this.view.visible) return;
    const color = label instanceof TextField && label.showsPrompt ? label.promptColor : label.color;
    const look = `${color} ${strokeColor} ${align} ${underline} ${sharpness.value}`;
    if (lines !== this.lines || look !== this.look) {
      // Digits lie on their neighbours' outlines. That passes only while a number counts.
      const fits = !label.stroke || (look === this.look && isDigits(this.lines));
      const asDigits = !underline && fits && isDigits(lines);
      this.lines = lines;
      this.look = look;
      this.text.visible = !asDigits;
      this.digits.view.visible = asDigits;
      if (asDigits) this.digits.write(label, this.resolution, SHIFT[align]);
      else this.write(color);
      this.underlineLines(color);
    }
    this.position();
  }

  private get resolution(): number {
    return sharpness.value * enlargement(this.label);
  }

  private write(color: string): void {
    const { align, lines } = this.label;
    this.text.resolution = this.resolution;
    this.text.style = textStyleOf(this.label, color);
    this.text.text = lines.join("\n");
    this.text.anchor.x = SHIFT[align];
  }

  private position(): void {
    const { width, height, align, valign, textHeight, leading, stroke, scrollY } = this.label;
    const [top, right, bottom, left] = this.label.margins;
    const roomX = width - left - right;
    const roomY = height - top - bottom;
    const outline = stroke / 2;
    this.view.x = left + roomX * SHIFT[align];
    // A text higher than its box begins at the top, so that its first line can be read.
    this.view.y = top + Math.max(0, (roomY - textHeight) * SHIFT[valign]) - scrollY;
    this.text.x = outline * (SHIFT[align] * 2 - 1);
    this.text.y = -outline - leading / 2;
    this.digits.view.position.copyFrom(this.text.position);
  }

  private underlineLines(color: string): void {
    const { underline, lines, cssFont, fontSize, lineHeight, align } = this.label;
    this.underline?.clear();
    if (!underline) return;
    this.underline ??= this.view.addChild(new Graphics());
    lines.forEach((line, index) => {
      const width = measureText(line, cssFont);
      const y = index * lineHeight + fontSize * 1.12;
      this.underline!.rect(-width * SHIFT[align], y, width, Math.max(1, fontSize / 16)).fill(color);
    });
  }
}
