import { Node2D } from "./Node2D.ts";

/** A filled polygon with an outline. */
export class Polygon extends Node2D {
  #points: readonly number[] = [];
  #lineWidth = 0;
  #lineColor = "";
  #fillColor = "";

  /** x and y in turn, as numbers or as one text with commas. */
  get points(): readonly number[] {
    return this.#points;
  }
  set points(value: readonly number[] | string) {
    this.#points = typeof value === "string" ? value.split(",").map(Number) : value;
    this.#draw();
  }
  get lineWidth(): number {
    return this.#lineWidth;
  }
  set lineWidth(value: number) {
    this.#lineWidth = value;
    this.#draw();
  }
  get lineColor(): string {
    return this.#lineColor;
  }
  set lineColor(value: string) {
    this.#lineColor = value;
    this.#draw();
  }
  get fillColor(): string {
    return this.#fillColor;
  }
  set fillColor(value: string) {
    this.#fillColor = value;
    this.#draw();
  }

  #draw(): void {
    this.graphics.clear();
    if (this.#points.length >= 6) {
      this.graphics.fillPolygon(this.#points, this.#fillColor, this.#lineColor, this.#lineWidth);
    }
  }
}
