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
 * Characters that give the height of a font. The default ones include some that the game's font lacks, which makes
 * browsers search other fonts.
 */
CanvasTextMetrics.METRICS_STRING = "|q";

const ALIGNMENT = { left: 0, center: 0.5, right: 1, top: 0, middle: 0.5, bottom: 1 };

/**
 * Scale of a node on the stage, from 1 to 2, in steps of a quarter: animated texts are drawn again only at each step.
 */
function scaleOnStage(node: Node2D): number {
  let scale = 1;
  for (let at: Node2D | undefined = node; at; at = at.parent) scale *= Math.abs(at.scaleX);
  return Math.min(2, Math.max(1, Math.round(scale * 4) / 4));
}

const isDigits = (lines: readonly string[]): boolean => lines.length === 1 && isNumber(lines[0]);

/** Draws the text of a label. */
export class TextLayer implements Layer {
  readonly view = new Container();
  private readonly label: Label;
  private readonly text = new Text();
  /** Used for numbers, which change often. */
  private readonly digits = new DigitRow();
  private underline: Graphics | undefined;
  /** Lines and style that were drawn last. */
  private lines: readonly string[] = [];
  private style = "";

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
    const style = `${color} ${strokeColor} ${align} ${underline} ${sharpness.value}`;
    if (lines !== this.lines || style !== this.style) {
      // Outlines of digits overlap their neighbours, which is acceptable while a number is counting.
      const fits = !label.stroke || (style === this.style && isDigits(this.lines));
      const asDigits = !underline && fits && isDigits(lines);
      this.lines = lines;
      this.style = style;
      this.text.visible = !asDigits;
      this.digits.view.visible = asDigits;
      if (asDigits) this.digits.write(label, this.resolution, ALIGNMENT[align]);
      else this.write(color);
      this.underlineLines(color);
    }
    this.position();
  }

  private get resolution(): number {
    return sharpness.value * scaleOnStage(this.label);
  }

  private write(color: string): void {
    const { align, lines } = this.label;
    this.text.resolution = this.resolution;
    this.text.style = textStyleOf(this.label, color);
    this.text.text = lines.join("\n");
    this.text.anchor.x = ALIGNMENT[align];
  }

  private position(): void {
    const { width, height, align, valign, textHeight, leading, stroke, scrollY } = this.label;
    const [top, right, bottom, left] = this.label.margins;
    const roomX = width - left - right;
    const roomY = height - top - bottom;
    const outline = stroke / 2;
    this.view.x = left + roomX * ALIGNMENT[align];
    // Texts higher than the label start at the top.
    this.view.y = top + Math.max(0, (roomY - textHeight) * ALIGNMENT[valign]) - scrollY;
    this.text.x = outline * (ALIGNMENT[align] * 2 - 1);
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
      this.underline!.rect(-width * ALIGNMENT[align], y, width, Math.max(1, fontSize / 16)).fill(color);
    });
  }
}
