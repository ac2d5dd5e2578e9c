import type { Point } from "../../gltf/MeshBuilder.ts";
import { type MarkName, placeOfMark } from "../surfaces/paintMarks.ts";
import type { Piece, FurnitureBuilder } from "./Piece.ts";

/** Distance of marks from their wall or floor, in metres. */
const MARK_OFFSET = 0.018;
/** Distance of contact shadows, which lie below all other marks, in metres. */
const SHADOW_OFFSET = 0.01;

/** Adds a mark to the wall behind a piece, facing -z. `y`: its lower edge. */
export function wallMark({ marks }: Pick<FurnitureBuilder, "marks">, name: MarkName, [x, y, z]: Point, width: number, height: number, isMirrored = false): void {
  const [from, top, wide, high] = placeOfMark(name);
  marks.pictureArea = isMirrored ? [from + wide, top, -wide, high] : [from, top, wide, high];
  const [left, right, front] = [x + width / 2, x - width / 2, z - MARK_OFFSET];
  marks.face([left, y, front], [right, y, front], [right, y + height, front], [left, y + height, front]);
}

/** Adds a contact shadow below a piece of furniture. */
export function shadeBelow({ marks }: Pick<FurnitureBuilder, "marks">, width: number, length: number): void {
  const SOFT = 0.32;
  marks.pictureArea = placeOfMark("shade");
  const [x, z] = [width / 2 + SOFT, length / 2 + SOFT];
  marks.face([-x, SHADOW_OFFSET, z], [x, SHADOW_OFFSET, z], [x, SHADOW_OFFSET, -z], [-x, SHADOW_OFFSET, -z]);
}

/**
 * Adds a contact shadow along the foot of a wall. `place`: returns a point from the metres along the wall and away from
 * it.
 */
export function shadeAlong({ marks }: Pick<FurnitureBuilder, "marks">, from: number, to: number, place: (along: number, out: number) => Point): void {
  const WIDE = 0.7;
  const [left, top, width, height] = placeOfMark("shade");
  // The lower half of the round shadow, from its middle to its edge.
  marks.pictureArea = [left + width / 2, top + height * 0.66, 0, height * 0.33];
  marks.face(place(from, WIDE), place(to, WIDE), place(to, 0), place(from, 0));
}

/** Adds a cobweb across an upper corner of a room. `inX`, `inZ`: 1 or -1, the directions into the room. */
export function cobweb({ marks }: Pick<FurnitureBuilder, "marks">, [x, y, z]: Point, inX: number, inZ: number, size: number): void {
  marks.pictureArea = placeOfMark("web");
  const corners: Point[] = [[x, y, z], [x + inX * size, y - size * 0.12, z], [x + inX * size * 0.62, y - size * 0.62, z + inZ * size * 0.62], [x, y - size * 0.12, z + inZ * size]];
  // Faces down. Mirrored corners reverse the winding order.
  const [a, b, c, d] = corners as [Point, Point, Point, Point];
  if (inX * inZ > 0) marks.face(a, b, c, d);
  else marks.face(a, d, c, b);
}

/** Adds a mark to the floor. Its top points to -z. */
function floorMark({ marks }: FurnitureBuilder, name: MarkName, width: number, length: number): void {
  marks.pictureArea = placeOfMark(name);
  const [x, z] = [width / 2, length / 2];
  marks.face([-x, MARK_OFFSET, z], [x, MARK_OFFSET, z], [x, MARK_OFFSET, -z], [-x, MARK_OFFSET, -z]);
}

const onWall = (name: MarkName, width: number, height: number): Piece => ({
  build: (shop) => wallMark(shop, name, [0, 0, 0], width, height),
});
const onFloor = (name: MarkName, width: number, length: number): Piece => ({ build: (shop) => floorMark(shop, name, width, length) });

/** Flat traces on walls and floors. Those on walls hang at their height `above`. */
export const TRACES = {
  claws: onWall("claws", 1, 1.1),
  damp: onWall("damp", 2.2, 2),
  soot: onWall("soot", 1.6, 1.8),
  bloodyHand: onWall("hand", 0.5, 0.5),
  crack: onWall("crack", 2, 2),
  dragMarks: onFloor("drag", 1, 3.2),
  footprints: onFloor("steps", 1.3, 2.6),
  bloodPool: onFloor("pool", 1.6, 1.6),
  brokenFloor: onFloor("crack", 2.2, 2.2),
  scorch: onFloor("soot", 2, 2),
  tally: onWall("tally", 1.1, 1),
  warning: onWall("warning", 1.7, 1.5),
  pages: onFloor("pages", 1.7, 1.7),
  ivy: onWall("ivy", 2.3, 2),
  tornPaper: onWall("torn", 1.5, 1.7),
  leaves: onFloor("leaves", 2.2, 2.2),
} satisfies Record<string, Piece>;
