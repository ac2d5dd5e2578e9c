import { breakLines } from "./breakLines.ts";
import { familyOf } from "./gameFont.ts";
import { measureText } from "./measureText.ts";
import { StyledText } from "./StyledText.ts";

/** Line height relative to the font size. */
const LINE_HEIGHT = 1.2;
/** Replaces tabs, which the canvas draws as a single space. */
const TAB = "  ";

/** A text. Its size is known as soon as the text is set. */
export class Label extends StyledText {
  /** Set by layouts, but ignored: the game has one typeface. */
  font = "";

  private _text = "";
  private _fontSize = 12;
  private _bold = false;
  private _italic = false;
  private _wordWrap = false;
  private _leading = 0;
  private _stroke = 0;
  private _padding = "";
  private _margins: readonly number[] = [0, 0, 0, 0];
  /** Cached until text, style or size change. */
  private _lines: readonly string[] | undefined;
  private _textWidth: number | undefined;

  get text(): string {
    return this._text;
  }
  set text(value: string | number) {
    const text = String(value ?? "");
    if (text === this._text) return;
    this._text = text;
    this.textChanged();
  }
  get fontSize(): number {
    return this._fontSize;
  }
  set fontSize(value: number) {
    this._fontSize = value;
    this.textChanged();
  }
  get bold(): boolean {
    return this._bold;
  }
  set bold(value: boolean) {
    this._bold = value;
    this.textChanged();
  }
  get italic(): boolean {
    return this._italic;
  }
  set italic(value: boolean) {
    this._italic = value;
    this.textChanged();
  }
  get wordWrap(): boolean {
    return this._wordWrap;
  }
  set wordWrap(value: boolean) {
    this._wordWrap = value;
    this.textChanged();
  }
  /** Additional space between lines in pixels. */
  get leading(): number {
    return this._leading;
  }
  set leading(value: number) {
    this._leading = value;
    this.textChanged();
  }
  /** Width of the outline. */
  get stroke(): number {
    return this._stroke;
  }
  set stroke(value: number) {
    this._stroke = value;
    this.textChanged();
  }
  /** Inner margins: "top,right,bottom,left". */
  get padding(): string {
    return this._padding;
  }
  set padding(value: string) {
    this._padding = value;
    const [top = 0, right = 0, bottom = 0, left = 0] = value.split(",").map(Number);
    this._margins = [top, right, bottom, left];
    this.textChanged();
  }
  get margins(): readonly number[] {
    return this._margins;
  }

  /** The font as a CSS value. */
  get cssFont(): string {
    return `${this._italic ? "italic " : ""}${this._bold ? "bold " : ""}${this._fontSize}px ${familyOf(this._bold)}`;
  }
  /** The lines of the text. A new array after each change. */
  get lines(): readonly string[] {
    return (this._lines ??= this.breakText());
  }
  get lineHeight(): number {
    return Math.ceil(this._fontSize * LINE_HEIGHT) + this._leading;
  }
  get textWidth(): number {
    return (this._textWidth ??= this.measureLines());
  }
  get textHeight(): number {
    return this.shownText() ? this.lines.length * this.lineHeight - this._leading : 0;
  }

  /** Only clips texts that don't fit, since clipping is slow. */
  override get clips(): boolean {
    return this.overflow !== "visible" && (this.contentWidth() > this.width || this.contentHeight() > this.height);
  }
  /** Room for the descenders of the last line. */
  override get clipMargin(): number {
    return Math.ceil(this._fontSize * (LINE_HEIGHT - 1));
  }

  protected shownText(): string {
    return this._text;
  }

  protected override contentWidth(): number {
    return this.textWidth + this._margins[1] + this._margins[3];
  }

  protected override contentHeight(): number {
    return this.textHeight + this._margins[0] + this._margins[2];
  }

  protected textChanged(): void {
    this._lines = this._textWidth = undefined;
    this.sizeChanged();
  }

  override sizeChanged(): void {
    if (this._wordWrap) this._lines = this._textWidth = undefined;
    super.sizeChanged();
  }

  private measureLines(): number {
    const font = this.cssFont;
    return Math.max(0, ...this.lines.map((line) => measureText(line, font)));
  }

  private breakText(): string[] {
    const [, right, , left] = this._margins;
    const room = this._wordWrap && this.hasOwnWidth ? this.width - left - right : Infinity;
    const font = this.cssFont;
    return breakLines(this.shownText().replaceAll("\t", TAB), room, (text) => measureText(text, font));
  }
}
