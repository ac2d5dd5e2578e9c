/*
 * Stores how a text is coloured, underlined, aligned, clipped and scrolled. The setters share one
 * pattern: an equal value is ignored, a new one is stored and followed by `invalidate`. Nothing is
 * measured or drawn here, and a style that changes the text's size would need more than this
 * pattern.
 */
import { Node2D } from "./Node2D.ts";

/** Styles of a text that don't affect its size. */
export class StyledText extends Node2D {
  private _color = "#000000";
  private _underline = false;
  private _align: "left" | "center" | "right" = "left";
  private _valign: "top" | "middle" | "bottom" = "top";
  private _strokeColor = "#000000";
  private _overflow: "visible" | "hidden" | "scroll" = "visible";
  private _scrollY = 0;

  get color(): string {
    return this._color;
  }
  set color(value: string) {
    // Skips needless invalidation when the same style is set repeatedly. Colours are compared as
    // strings, so "#FFF" after "#fff" counts as a change.
    if (value === this._color) return;
    this._color = value;
    this.invalidate();
  }

  get underline(): boolean {
    return this._underline;
  }
  set underline(value: boolean) {
    if (value === this._underline) return;
    this._underline = value;
    this.invalidate();
  }

  get align(): "left" | "center" | "right" {
    return this._align;
  }
  set align(value: "left" | "center" | "right") {
    if (value === this._align) return;
    this._align = value;
    this.invalidate();
  }

  get valign(): "top" | "middle" | "bottom" {
    return this._valign;
  }
  set valign(value: "top" | "middle" | "bottom") {
    if (value === this._valign) return;
    this._valign = value;
    this.invalidate();
  }

  get strokeColor(): string {
    return this._strokeColor;
  }
  set strokeColor(value: string) {
    if (value === this._strokeColor) return;
    this._strokeColor = value;
    this.invalidate();
  }

  /** "hidden" and "scroll" clip the text at the node's edges. */
  get overflow(): "visible" | "hidden" | "scroll" {
    return this._overflow;
  }
  set overflow(value: "visible" | "hidden" | "scroll") {
    if (value === this._overflow) return;
    this._overflow = value;
    this.invalidate();
  }

  /** Offset by which the text is scrolled up, in pixels. */
  get scrollY(): number {
    return this._scrollY;
  }
  set scrollY(value: number) {
    // The offset is stored as given, without limits: negative values and values beyond the end of
    // the text are kept too.
    if (value === this._scrollY) return;
    this._scrollY = value;
    this.invalidate();
  }
}
