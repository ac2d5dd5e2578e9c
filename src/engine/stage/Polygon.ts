/*
 * Draws a filled shape from a list of corner points.
 */
import { FilledShape } from "./FilledShape.ts";

export class Polygon extends FilledShape {
  private _points: readonly number[] = [];

  /** Alternating x and y, as numbers or a comma-separated string. */
  get points(): readonly number[] {
    return this._points;
  }
  set points(value: readonly number[] | string) {
    // An array is kept, not copied, so changing it in place doesn't redraw.
    this._points = typeof value === "string" ? value.split(",").map(Number) : value;
    this.redraw();
  }

  protected override draw(): void {
    // Six numbers are three points, the fewest that enclose an area.
    if (this._points.length < 6) return;
    this.graphics.fillPolygon(this._points, this.fillColor, this.lineColor, this.lineWidth);
  }
}
