import { breakLines } from "./breakLines.ts";
import { familyOf } from "./gameFont.ts";
import { measureText } from "./measureText.ts";
import { Node2D } from "./Node2D.ts";

/** Line height as a multiple of the font size. */
const LINE = 1.2;
/** A tab; the canvas would draw it as narrow as a single blank. */
const TAB = "  ";

/** Shows a text. Its size is known as soon as the text is set. */
export class Label extends Node2D {
  color = "#000000";
  /** Named by layouts; the game has one typeface. */
  font = "";
  underline = false;
  align: "left" | "center" | "right" = "left";
  valign: "top" | "middle" | "bottom" = "top";
  strokeColor = "#000000";
  /** "hidden" and "scroll" cut the text off at the node's edges. */
  overflow: "visible" | "hidden" | "scroll" = "visible";
  /** How far the text is scrolled up, in pixels. */
  scrollY = 0;

  #text = "";
  #fontSize = 12;
  #bold = false;
  #italic = false;
  #wordWrap = false;
  #leading = 0;
  #stroke = 0;
  #padding = "";
  #margins: readonly number[] = [0, 0, 0, 0];
  /** Known until the text, its looks or its room change. */
  #lines: readonly string[] | undefined;
  #textWidth: number | undefined;

  get text(): string {
    return this.#text;
  }
  set text(value: string | number) {
    const text = String(value ?? "");
    if (text === this.#text) return;
    this.#text = text;
    this.textChanged();
  }
  get fontSize(): number {
    return this.#fontSize;
  }
  set fontSize(value: number) {
    this.#fontSize = value;
    this.textChanged();
  }
  get bold(): boolean {
    return this.#bold;
  }
  set bold(value: boolean) {
    this.#bold = value;
    this.textChanged();
  }
  get italic(): boolean {
    return this.#italic;
  }
  set italic(value: boolean) {
    this.#italic = value;
    this.textChanged();
  }
  get wordWrap(): boolean {
    return this.#wordWrap;
  }
  set wordWrap(value: boolean) {
    this.#wordWrap = value;
    this.textChanged();
  }
  /** Extra pixels between lines. */
  get leading(): number {
    return this.#leading;
  }
  set leading(value: number) {
    this.#leading = value;
    this.textChanged();
  }
  /** Width of the outline. */
  get stroke(): number {
    return this.#stroke;
  }
  set stroke(value: number) {
    this.#stroke = value;
    this.textChanged();
  }
  /** Inner margins: "top,right,bottom,left". */
  get padding(): string {
    return this.#padding;
  }
  set padding(value: string) {
    this.#padding = value;
    const [top = 0, right = 0, bottom = 0, left = 0] = value.split(",").map(Number);
    this.#margins = [top, right, bottom, left];
    this.textChanged();
  }
  get margins(): readonly number[] {
    return this.#margins;
  }

  /** The font as CSS writes it. */
  get cssFont(): string {
    return `${this.#italic ? "italic " : ""}${this.#bold ? "bold " : ""}${this.#fontSize}px ${familyOf(this.#bold)}`;
  }
  /** Another list whenever the text must be drawn anew. */
  get lines(): readonly string[] {
    return (this.#lines ??= this.#breakText());
  }
  get lineHeight(): number {
    return Math.ceil(this.#fontSize * LINE) + this.#leading;
  }
  get textWidth(): number {
    return (this.#textWidth ??= this.#measureLines());
  }
  get textHeight(): number {
    return this.shownText() ? this.lines.length * this.lineHeight - this.#leading : 0;
  }

  override get clips(): boolean {
    return this.overflow !== "visible";
  }
  /** The feet of a line that just fits stay whole. */
  override get clipMargin(): number {
    return Math.ceil(this.#fontSize * (LINE - 1));
  }

  protected shownText(): string {
    return this.#text;
  }

  protected override contentWidth(): number {
    return this.textWidth + this.#margins[1] + this.#margins[3];
  }

  protected override contentHeight(): number {
    return this.textHeight + this.#margins[0] + this.#margins[2];
  }

  protected textChanged(): void {
    this.#lines = this.#textWidth = undefined;
    this.sizeChanged();
  }

  override sizeChanged(): void {
    if (this.#wordWrap) this.#lines = this.#textWidth = undefined;
    super.sizeChanged();
  }

  #measureLines(): number {
    const font = this.cssFont;
    return Math.max(0, ...this.lines.map((line) => measureText(line, font)));
  }

  #breakText(): string[] {
    const [, right, , left] = this.#margins;
    const room = this.#wordWrap && this.hasOwnWidth ? this.width - left - right : Infinity;
    const font = this.cssFont;
    return breakLines(this.shownText().replaceAll("\t", TAB), room, (text) => measureText(text, font));
  }
}
