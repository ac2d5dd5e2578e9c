/*
 * Draws a picture or box cut by a pie as one textured mesh. `pieOver` decides whether a node and
 * its only child fit this, and `NodeDrawing` asks it before each update of the layer, so the layer
 * runs only while there is a pie. `cutPie` then writes the outline into the mesh's own array, from
 * which the texture coordinates follow.
 */
import { Mesh, MeshGeometry, Texture } from "pixi.js";
import { apply, matrixOf } from "../matrix.ts";
import type { Node2D } from "../Node2D.ts";
import { Picture } from "../Picture.ts";
import { cutPie, type Pie, RIM_POINTS } from "./cutPie.ts";
import type { Layer } from "./Layer.ts";
import { textures } from "./textures.ts";

/** The pie that masks a picture or plain box, if it is its only child. Such masks need no stencil. */
export function pieOver(node: Node2D): Pie | undefined {
  const mask = node.childCount === 1 ? node.children[0] : undefined;
  if (
    mask?.renderType !== "mask" ||
    !mask.visible ||
    mask.childCount ||
    !mask.hasGraphics ||
    mask.graphics.shapes.length !== 1
  )
    return undefined;
  const [shape] = mask.graphics.shapes;
  if (shape.kind !== "sector" && shape.kind !== "circle") return undefined;
  const drawsShapes = node.hasGraphics && node.graphics.shapes.length > 0;
  // The mesh spreads one whole texture over the box, which suits neither stretched borders nor a
  // picture's states.
  if (drawsShapes || (node instanceof Picture && (node.sizeGrid || node.stateNum > 1))) return undefined;
  const matrix = matrixOf(mask);
  const middle = apply(matrix, shape);
  // `cutPie` needs the centre in the box; one on the edge doesn't count here.
  const isInside = middle.x > 0 && middle.y > 0 && middle.x < node.width && middle.y < node.height;
  // A circle has no angles and keeps 0 to 360; a sector's own replace them.
  return isInside ? { from: 0, to: 360, ...shape, matrix } : undefined;
}

/** A triangle fan around the first vertex. */
const makeFan = () =>
  new MeshGeometry({
    positions: new Float32Array((RIM_POINTS + 1) * 2),
    indices: Uint32Array.from({ length: (RIM_POINTS - 1) * 3 }, (_, i) => (i % 3 ? Math.floor(i / 3) + (i % 3) : 0)),
  });

/** Draws the sector of a picture or plain box as a mesh, which is faster than a mask. */
export class PieLayer implements Layer {
  readonly view = new Mesh({ geometry: makeFan() });
  private drawn = "";

  constructor(private readonly node: Node2D) {}

  update(): void {
    const { node } = this;
    const { width, height, bgColor } = node;
    const skin = node instanceof Picture ? node.skin : node.texture;
    const texture = skin ? textures.get(skin) : bgColor ? Texture.WHITE : undefined;
    this.view.visible = texture !== undefined;
    if (!texture) return;
    this.view.texture = texture;
    const [mask] = node.children;
    const state = `${mask.graphics.version} ${mask.x} ${mask.y} ${mask.rotation} ${width} ${height} ${bgColor}`;
    if (state === this.drawn) return;
    this.drawn = state;
    this.view.tint = skin ? "#ffffff" : bgColor;
    this.cut(pieOver(node)!, width, height);
  }

  private cut(pie: Pie, width: number, height: number): void {
    const { positions, uvs, attributes } = this.view.geometry;
    cutPie(pie, width, height, positions);
    for (let i = 0; i < positions.length; i += 2) {
      // In a box 60 wide, x 45 gives 0.75, so the picture keeps its place whatever the pie cuts.
      uvs[i] = positions[i] / width;
      uvs[i + 1] = positions[i + 1] / height;
    }
    // The arrays were changed in place, which the buffers don't notice themselves.
    attributes.aUV.buffer.update();
    attributes.aPosition.buffer.update();
  }
}
