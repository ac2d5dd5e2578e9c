/*
 * Holds a text value and the picture whose cells represent its characters, and derives the node's
 * content size from both. Each setter stores its value and then reports a size change, because any
 * of them can alter the cell size or the number of cells.
 */
import { Node2D } from "./Node2D.ts";
import { pictures } from "./pictures.ts";

/** Shows digits or other characters from a picture with equal cells. */
export class DigitStrip extends Node2D {
  private _skin = "";
  private _sheet = "0123456789";
  private _value = "";
  private _direction: "horizontal" | "vertical" = "horizontal";

  get skin(): string {
    return this._skin;
  }
  set skin(value: string) {
    this._skin = value;
    this.sizeChanged();
  }
  /** The characters in the picture, in order. */
  get sheet(): string {
    return this._sheet;
  }
  set sheet(value: string) {
    this._sheet = value;
    this.sizeChanged();
  }
  get value(): string {
    return this._value;
  }
  set value(value: string | number) {
    this._value = String(value);
    this.sizeChanged();
  }
  /** Direction in which the characters are laid out. */
  get direction(): "horizontal" | "vertical" {
    return this._direction;
  }
  set direction(value: "horizontal" | "vertical") {
    this._direction = value;
    this.sizeChanged();
  }
  get cellWidth(): number {
    // A 300 pixel wide skin with ten characters in the sheet gives cells of 30. An empty sheet
    // gives 0 instead of a division by zero.
    return this._skin && this._sheet ? pictures.size(this._skin).width / this._sheet.length : 0;
  }
  get cellHeight(): number {
    return this._skin ? pictures.size(this._skin).height : 0;
  }

  protected override contentWidth(): number {
    // With cells of 30, "125" is 90 wide horizontally but 30 vertically.
    return this.cellWidth * (this._direction === "horizontal" ? this._value.length : 1);
  }
  protected override contentHeight(): number {
    return this.cellHeight * (this._direction === "vertical" ? this._value.length : 1);
  }
}
