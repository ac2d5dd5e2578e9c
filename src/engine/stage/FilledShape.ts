import { Node2D } from "./Node2D.ts";

/** A shape with an outline; it is drawn again whenever one of its properties changes. */
export abstract class FilledShape extends Node2D {
  #lineWidth = 0;
  #lineColor = "";
  #fillColor = "";

  get lineWidth(): number {
    return this.#lineWidth;
  }
  set lineWidth(value: number) {
    this.#lineWidth = value;
    this.redraw();
  }
  get lineColor(): string {
    return this.#lineColor;
  }
  set lineColor(value: string) {
    this.#lineColor = value;
    this.redraw();
  }
  get fillColor(): string {
    return this.#fillColor;
  }
  set fillColor(value: string) {
    this.#fillColor = value;
    this.redraw();
  }

  protected abstract draw(): void;

  protected redraw(): void {
    this.graphics.clear();
    this.draw();
  }
}
