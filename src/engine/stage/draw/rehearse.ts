import { Container, RenderTexture, type WebGLRenderer } from "pixi.js";
import { assign } from "../../base/assign.ts";
import { Blur } from "../Blur.ts";
import { List } from "../List.ts";
import { Node2D } from "../Node2D.ts";
import { Picture } from "../Picture.ts";
import { rehearsal } from "../rehearsal.ts";
import type { View } from "../View.ts";
import { NodeDrawing } from "./NodeDrawing.ts";

/** Time for each frame in ms. */
const TIME_SLICE = 3;

/** Nodes with each effect, so that its shader is compiled. */
const effects = [{ gray: true }, { filters: [new Blur(1)] }].map((effect) =>
  assign(new Node2D(), { bgColor: "#000000", width: 4, height: 4, ...effect }),
);
const rehearsals: Generator[] = [];
const hidden = new Container();
let target: RenderTexture | undefined;

/** Smallest parts that can be drawn by themselves, with one cell of each list. Pictures are left out to save memory. */
function partsOf(node: Node2D): Node2D[] {
  // The list owns the cell.
  if (node instanceof List && node.makeCell) return partsOf(node.addChild(node.makeCell()));
  if (node instanceof Picture && !node.childCount) return [];
  const isWhole =
    !node.childCount || node.children.some(({ renderType }) => renderType === "mask" || renderType === "hole");
  return isWhole ? [node] : node.children.flatMap(partsOf);
}

function* play(view: View, renderer: WebGLRenderer): Generator {
  for (const part of [...effects.splice(0), ...partsOf(view)]) {
    yield;
    if (part.destroyed) continue;
    part.visible = true;
    const drawing = NodeDrawing.of(part);
    drawing.update(true);
    hidden.addChild(drawing.view);
    renderer.render({ container: hidden, target: (target ??= RenderTexture.create({ width: 4, height: 4 })) });
    hidden.removeChild(drawing.view);
  }
  view.destroy();
}

/**
 * Draws views invisibly before they open, a few nodes per frame, so that fonts and shaders are ready. Returns a
 * function to call in each frame.
 */
export function rehearse(renderer: WebGLRenderer): () => void {
  rehearsal.take = (view) => void rehearsals.push(play(view, renderer));
  return () => {
    const end = performance.now() + TIME_SLICE;
    while (rehearsals.length && performance.now() < end) if (rehearsals[0].next().done) rehearsals.shift();
  };
}
