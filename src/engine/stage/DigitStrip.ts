import { Node2D } from "./Node2D.ts";
import { pictures } from "./pictures.ts";

/** Shows digits or other characters cut from one picture, which holds them in equal cells. */
export class DigitStrip extends Node2D {
  #skin = "";
  #sheet = "0123456789";
  #value = "";
  #direction: "horizontal" | "vertical" = "horizontal";

  get skin(): string {
    return this.#skin;
  }
  set skin(value: string) {
    this.#skin = value;
    this.sizeChanged();
  }
  /** The characters in the picture, in order. */
  get sheet(): string {
    return this.#sheet;
  }
  set sheet(value: string) {
    this.#sheet = value;
    this.sizeChanged();
  }
  get value(): string {
    return this.#value;
  }
  set value(value: string | number) {
    this.#value = String(value);
    this.sizeChanged();
  }
  /** In which the shown characters run. */
  get direction(): "horizontal" | "vertical" {
    return this.#direction;
  }
  set direction(value: "horizontal" | "vertical") {
    this.#direction = value;
    this.sizeChanged();
  }
  get cellWidth(): number {
    return this.#skin && this.#sheet ? pictures.size(this.#skin).width / this.#sheet.length : 0;
  }
  get cellHeight(): number {
    return this.#skin ? pictures.size(this.#skin).height : 0;
  }

  protected override contentWidth(): number {
    return this.cellWidth * (this.#direction === "horizontal" ? this.#value.length : 1);
  }
  protected override contentHeight(): number {
    return this.cellHeight * (this.#direction === "vertical" ? this.#value.length : 1);
  }
}
