import { FilledShape } from "./FilledShape.ts";

export class Polygon extends FilledShape {
  #points: readonly number[] = [];

  /** x and y in turn, as numbers or as one text with commas. */
  get points(): readonly number[] {
    return this.#points;
  }
  set points(value: readonly number[] | string) {
    this.#points = typeof value === "string" ? value.split(",").map(Number) : value;
    this.redraw();
  }

  protected override draw(): void {
    if (this.#points.length < 6) return;
    this.graphics.fillPolygon(this.#points, this.fillColor, this.lineColor, this.lineWidth);
  }
}
