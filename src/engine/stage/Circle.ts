/*
 * Draws a circle centred on the node's origin, repainting whenever the radius is set; at radius
 * zero nothing is drawn.
 */
import { FilledShape } from "./FilledShape.ts";

/** A circle around the node's position. */
export class Circle extends FilledShape {
  private _radius = 0;

  get radius(): number {
    return this._radius;
  }
  set radius(value: number) {
    this._radius = value;
    this.redraw();
  }

  protected override draw(): void {
    if (this._radius) this.graphics.fillCircle(0, 0, this._radius, this.fillColor, this.lineColor, this.lineWidth);
  }
}
