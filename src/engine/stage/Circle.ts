import { FilledShape } from "./FilledShape.ts";

/** A circle around its own position. */
export class Circle extends FilledShape {
  #radius = 0;

  get radius(): number {
    return this.#radius;
  }
  set radius(value: number) {
    this.#radius = value;
    this.redraw();
  }

  protected override draw(): void {
    if (this.#radius) this.graphics.fillCircle(0, 0, this.#radius, this.fillColor, this.lineColor, this.lineWidth);
  }
}
