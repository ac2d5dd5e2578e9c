import { Node2D } from "./Node2D.ts";

/** A filled circle around its own position. */
export class Circle extends Node2D {
  #radius = 0;
  #lineWidth = 0;
  #lineColor = "";
  #fillColor = "";

  get radius(): number {
    return this.#radius;
  }
  set radius(value: number) {
    this.#radius = value;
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
    if (this.#radius) this.graphics.fillCircle(0, 0, this.#radius, this.#fillColor, this.#lineColor, this.#lineWidth);
  }
}
