/*
 * Keeps the fill and outline settings that subclasses use to draw themselves. Each setter stores
 * its value and repaints at once through `redraw`, which calls the subclass's `draw`.
 */
import { Node2D } from "./Node2D.ts";

/** A shape with fill and outline. */
export abstract class FilledShape extends Node2D {
  private _lineWidth = 0;
  private _lineColor = "";
  private _fillColor = "";

  get lineWidth(): number {
    return this._lineWidth;
  }
  set lineWidth(value: number) {
    this._lineWidth = value;
    this.redraw();
  }
  get lineColor(): string {
    return this._lineColor;
  }
  set lineColor(value: string) {
    this._lineColor = value;
    this.redraw();
  }
  get fillColor(): string {
    return this._fillColor;
  }
  set fillColor(value: string) {
    this._fillColor = value;
    this.redraw();
  }

  protected abstract draw(): void;

  protected redraw(): void {
    // Shapes accumulate in the graphics, so without clearing, the old outline would stay beneath
    // the new one.
    this.graphics.clear();
    this.draw();
  }
}
