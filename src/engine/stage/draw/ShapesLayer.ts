/*
 * Turns a node's background and its list of shapes into Pixi graphics. An update describes what
 * would be drawn as a string and draws everything anew only if that differs from the last one;
 * each shape is outlined first, then filled and stroked.
 */
import { Graphics } from "pixi.js";
import type { Shape } from "../Graphics2D.ts";
import { RADIANS } from "../matrix.ts";
import type { Node2D } from "../Node2D.ts";
import type { Layer } from "./Layer.ts";

/** Draws a node's background and vector graphics. */
export class ShapesLayer implements Layer {
  readonly view = new Graphics();
  private readonly node: Node2D;
  private drawn = "";

  constructor(node: Node2D) {
    this.node = node;
  }

  update(): void {
    const { bgColor, width, height, graphics } = this.node;
    // Without a background the size has no effect, so resizing draws nothing anew.
    const state = bgColor ? `${graphics.version} ${bgColor} ${width} ${height}` : `${graphics.version}`;
    if (state === this.drawn) return;
    this.drawn = state;
    this.view.clear();
    if (bgColor) this.view.rect(0, 0, width, height).fill(bgColor);
    for (const shape of graphics.shapes) draw(this.view, shape);
  }
}

function draw(view: Graphics, shape: Shape): void {
  outline(view, shape);
  // Fill and line share the outline; the line comes second and lies on top.
  if ("fill" in shape && shape.fill) view.fill(shape.fill);
  if ("line" in shape && shape.line && shape.lineWidth) {
    view.stroke({ color: shape.line, width: shape.lineWidth, join: "round" });
  }
}

function outline(view: Graphics, shape: Shape): void {
  switch (shape.kind) {
    case "rect":
      view.rect(shape.x, shape.y, shape.width, shape.height);
      break;
    case "line":
      view.moveTo(shape.points[0], shape.points[1]).lineTo(shape.points[2], shape.points[3]);
      break;
    case "polygon":
      view.poly([...shape.points]);
      break;
    case "circle":
      view.circle(shape.x, shape.y, shape.radius);
      break;
    case "sector":
      // Starts at the centre, so closing the path adds the second straight edge.
      view
        .moveTo(shape.x, shape.y)
        .arc(shape.x, shape.y, shape.radius, shape.from * RADIANS, shape.to * RADIANS)
        .closePath();
      break;
    // Each command names a method of `Graphics`, followed by its arguments.
    case "path":
      for (const [step, ...values] of shape.commands) {
        (view[step] as (...numbers: number[]) => unknown).apply(view, values);
      }
  }
}
