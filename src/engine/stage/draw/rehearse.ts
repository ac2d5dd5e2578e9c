import { Container, RenderTexture, type WebGLRenderer } from "pixi.js";
import { assign } from "../../base/assign.ts";
import { Blur } from "../Blur.ts";
import { List } from "../List.ts";
import { Node2D } from "../Node2D.ts";
import { Picture } from "../Picture.ts";
import { rehearsal } from "../rehearsal.ts";
import type { View } from "../View.ts";
import { NodeDrawing } from "./NodeDrawing.ts";

/** ms that it may take from a picture of the stage; what has begun is finished. */
const SLICE = 3;

/** One of each effect that the graphics card has a program of its own for. */
const effects = [{ gray: true }, { filters: [new Blur(1)] }].map((effect) =>
  assign(new Node2D(), { bgColor: "#000000", width: 4, height: 4, ...effect }),
);
const plays: Generator[] = [];
const hidden = new Container();
let paper: RenderTexture | undefined;

/** The smallest parts that can be drawn alone; of a list those of one cell. Pictures would only fill the card's memory. */
function partsOf(node: Node2D): Node2D[] {
  // It stays in the list, and goes with it.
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
    renderer.render({ container: hidden, target: (paper ??= RenderTexture.create({ width: 4, height: 4 })) });
    hidden.removeChild(drawing.view);
  }
  view.destroy();
}

/**
 * Draws views before they open, a few nodes with each picture of the stage: else a screen's first picture would wait for
 * all its fonts, textures and programs.
 */
export function rehearse(renderer: WebGLRenderer): () => void {
  rehearsal.take = (view) => void plays.push(play(view, renderer));
  return () => {
    const end = performance.now() + SLICE;
    while (plays.length && performance.now() < end) if (plays[0].next().done) plays.shift();
  };
}
