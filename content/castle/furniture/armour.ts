import type { Color, Vector3 } from "three";
import type { Point } from "../../gltf/MeshBuilder.ts";
import { placed } from "../../gltf/placed.ts";
import type { CastleMesh } from "../CastleMesh.ts";
import { BRASS } from "./metals.ts";
import type { Piece } from "./Piece.ts";

const VISOR_COLOUR = "#060508";
const PLATE_TINT = "#9298aa";

/** Painted highlights of polished steel: bright vertical streaks and dark undersides. */
function polish(colour: Color, _place: Vector3, { x, y, z }: Vector3): void {
  const mirrored = Math.max(0, Math.cos(Math.atan2(z, x) * 4 + 0.6)) ** 4 * (1 - Math.abs(y));
  colour.multiplyScalar(0.26 + 0.4 * Math.max(0, y) + 2.2 * mirrored);
}

/** Overlapping plates round the y axis, from the bottom up, each flaring over the one below. */
function lames(mesh: CastleMesh, from: number, to: number, count: number, [low, high]: readonly [number, number], sides = 8): void {
  const tall = (to - from) / count;
  for (let i = 0; i < count; i += 1) {
    const radius = low + ((high - low) * i) / count;
    mesh.within(placed([0, from + tall * i, 0]), (it) => it.lathe([[radius * 1.05, 0], [radius * 0.94, tall * 1.1]], sides));
  }
}

function leg(mesh: CastleMesh, side: number): void {
  const x = side * 0.13;
  mesh.tube([[x, 0.05, 0.07], [x * 1.08, 0.075, -0.06], [x * 1.2, 0.03, -0.27]], [0.06, 0.066, 0.01], 4);
  mesh.tube([[x, 0.07, 0.02], [x * 1.04, 0.32, 0.03], [x * 0.96, 0.47, 0]], [0.062, 0.08, 0.062], 5);
  mesh.tube([[x * 0.94, 0.55, 0], [x * 0.85, 0.88, 0]], [0.072, 0.11], 5).sphere([x * 0.95, 0.52, -0.035], [0.085, 0.07, 0.08], 5, 2);
}

/** A plate on the shoulder, a cup at the elbow, and a glove that rests on the sword. */
function arm(mesh: CastleMesh, side: number): void {
  for (const [x, y, wide] of [[0.245, 1.4, 0.13], [0.3, 1.3, 0.115]])
    mesh.within(placed([side * x, y, 0], [0, 0, side * -32]), (it) => it.lathe([[wide, 0], [wide * 0.8, 0.07], [0, 0.11]], 8));
  const elbow: Point = [side * 0.35, 1.09, -0.02];
  mesh.tube([[side * 0.32, 1.3, 0], elbow], [0.075, 0.062], 5).sphere(elbow, [0.08, 0.075, 0.08], 5, 2);
  mesh.tube([[side * 0.32, 1.085, -0.05], [side * 0.11, 1.045, -0.25]], [0.05, 0.07], 5);
  mesh.tube([[side * 0.11, 1.045, -0.25], [side * 0.03, 1.02, -0.31]], [0.045, 0.035], 4);
}

/** Number of the helmet's sides. */
const HELMET_SIDES = 10;
/** Radius of the visor and heights of its slit, in metres. */
const VISOR = { radius: 0.127, low: 1.647, high: 1.668 };

/** A single black slit, since two slits or holes below it would look like a face. */
function visor(mesh: CastleMesh): void {
  mesh.surface("plain", VISOR_COLOUR);
  const at = (side: number, y: number): Point => {
    const turn = (side / HELMET_SIDES) * Math.PI * 2;
    return [-Math.sin(turn) * VISOR.radius, y, -Math.cos(turn) * VISOR.radius];
  };
  for (let side = -2; side < 2; side += 1) mesh.face(at(side, VISOR.low), at(side + 1, VISOR.low), at(side + 1, VISOR.high), at(side, VISOR.high));
}

/** A sword that stands on its point below the hands. */
function sword(mesh: CastleMesh): void {
  const [y0, y1, z] = [0.02, 0.86, -0.31];
  const blade: Point[] = [[0, y0, z], [0.035, y0 + 0.1, z], [0.035, y1, z], [-0.035, y1, z], [-0.035, y0 + 0.1, z]];
  mesh.surface("metal", "#b4b8c4").face(...blade).face(...blade.toReversed());
  mesh.surface("metal", BRASS).box([0, 0.875, z], [0.3, 0.03, 0.035]).tube([[0, 0.88, z], [0, 1.03, z]], [0.018, 0.018], 4);
}

/** An empty suit of armour on a step, its hands on its sword. */
export const armour: Piece = {
  size: [0.8, 2.2, 0.8],
  build({ mesh, glow, random }) {
    mesh.surface("ashlar", "#a49c9c").box([0, 0.13, 0], [0.8, 0.26, 0.8], "-y+y").surface("plaster", "#b0a6a2").box([0, 0.28, 0], [0.84, 0.05, 0.84], "-y");
    mesh.within(placed([0, 0.3, 0], [0, random(1) * 16 - 8, 0]), (it) => {
      const first = it.vertexCount;
      it.surface("metal", PLATE_TINT);
      for (const side of [-1, 1]) {
        leg(it, side);
        arm(it, side);
      }
      lames(it, 0.76, 0.99, 3, [0.25, 0.185]);
      // The breastplate has a ridge in the middle.
      it.within(placed([0, 0.99, 0]), (body) => body.lathe([[0.165, 0], [0.2, 0.1], [0.235, 0.25], [0.225, 0.38], [0.16, 0.46]], HELMET_SIDES));
      it.tube([[0, 1.0, -0.16], [0, 1.2, -0.235], [0, 1.42, -0.17]], [0.006, 0.022, 0.006], 3);
      lames(it, 1.43, 1.5, 1, [0.14, 0.14]);
      it.within(placed([0, 1.49, 0]), (helmet) => helmet.lathe([[0.1, 0], [0.125, 0.07], [0.125, 0.18], [0.085, 0.3], [0, 0.385]], HELMET_SIDES));
      it.tube([[0, 1.6, -0.05], [0, 1.578, -0.15], [0, 1.545, -0.235]], [0.1, 0.068, 0.012], 8);
      it.paint(polish, first);
      it.surface("metal", BRASS).within(placed([0, 0.975, 0]), (belt) => belt.lathe([[0.19, 0], [0.19, 0.035]], HELMET_SIDES));
      it.within(placed([0, 1.665, 0]), (brow) => brow.lathe([[0.129, 0.005], [0.129, 0.02]], HELMET_SIDES));
      visor(it);
      it.surface("crimson", "#c08080").tube([[0, 1.83, 0.01], [0, 1.95, 0.07], [0, 1.92, 0.2], [0, 1.74, 0.27], [0, 1.58, 0.25]], [0.012, 0.05, 0.06, 0.05, 0.008], 4);
      sword(it);
    });
    if (random(2) > 0.7) for (const side of [-1, 1]) glow.colour("#a01424").sphere([side * 0.055, 1.965, -0.13], 0.013, 4, 3);
  },
};
