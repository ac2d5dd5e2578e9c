import { BoxGeometry, Matrix4 } from "three";
import { expect, test } from "vitest";
import { BodyPiece } from "../BodyPiece.ts";
import { MeshRenderer } from "../MeshRenderer.ts";
import { sharpEdges } from "./sharpEdges.ts";

test("a wardrobe's outline is its twelve edges, without the joints of its boards and its small fittings", () => {
  const wardrobe = new BoxGeometry(2, 2, 1, 2, 2, 1);
  const edges = sharpEdges(new BodyPiece(new MeshRenderer(), [0, wardrobe.index!.count, -1, -1, -0.5, 1, 1, 0.5]), wardrobe, new Matrix4());
  const metres = Array.from({ length: edges.length / 6 }, (_, i) => Math.hypot(...[0, 1, 2].map((axis) => edges[i * 6 + axis] - edges[i * 6 + axis + 3])));
  expect(metres.reduce((sum, length) => sum + length)).toBeCloseTo(4 * 5);

  const knob = new BoxGeometry(0.1, 0.1, 0.1);
  expect(sharpEdges(new BodyPiece(new MeshRenderer(), [0, 36, -1, -1, -0.5, 1, 1, 0.5]), knob, new Matrix4())).toEqual([]);
});
