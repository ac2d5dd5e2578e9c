import type { Point } from "../gltf/MeshBuilder.ts";
import { placed } from "../gltf/placed.ts";
import { UP } from "../gltf/up.ts";
import type { CastleMesh } from "./CastleMesh.ts";
import { type Box, stairArea } from "./Solids.ts";
import type { Stairs } from "./Plan.ts";

/** Height of a step, in metres. */
const RISER_HEIGHT = 0.2;
/** Distance of the last riser from the upper floor, in metres. */
const EDGE_DISTANCE = 0.02;
/** Height of a parapet's wall above its step, in metres. The coping hides its steps. */
const PARAPET_HEIGHT = 0.8;
/** Half thickness of a parapet, in metres. */
const HALF_THICKNESS = 0.1;
/**
 * The posts at the ends of parapets, which carry fires, in metres. `out`: from the end of the stairs to their middle,
 * out of the way of characters.
 */
const POST_SIZE = { width: 0.38, height: 1.33, out: -0.1 };
/** Distance of a carpet from its floor, in metres. */
const CARPET_OFFSET = 0.014;
/** Length of the carpet between the stairs and its bend, in metres. */
const CARPET_BEND = 0.35;
/** Length of the carpet after its bend, in metres. */
const CARPET_REACH = 2.8;
/** Width of the coping and heights of its edges above the slope, in metres. */
const COPING_SIZE = { wide: 0.34, from: 0.78, to: 1.12 };

/** Overlap of the strips that form the sides of stairs, in metres. It hides gaps between their vertices. */
const STRIP_OVERLAP = 0.002;

/** Distance between vertices with baked light on the sides of stairs, in metres. */
const LIGHT_DISTANCE = 4;

/** Heights of the floors. */
type Storeys = readonly [lower: number, upper: number];

/** Width of the carpet on stairs, in metres. */
const carpetOn = ({ width }: Stairs): number => (width > 4 ? 2.4 : 1.5);

/** Adds steps with their closed sides up to the parapets, and the carpet. */
export function buildStairs(mesh: CastleMesh, stairs: Stairs, [lower, upper]: Storeys): void {
  const [x0, , x1] = stairArea(stairs);
  const { top } = ends(stairs);
  const width = x1 - x0;
  const carpet = carpetOn(stairs);
  for (const { y, z, rise, run } of stepsOf(stairs, [lower, upper])) {
    const north = run > 0;
    const edge = north ? z : z + run;
    const tread = (surface: "slabs" | "carpet", from: number, to: number, lift: number): void => {
      mesh.surface(surface, "#c0b8b8");
      // The riser faces down the stairs.
      if (north) mesh.sheet([to, y, z - lift], [-1, 0, 0], UP, to - from, rise + lift, [0, y]);
      else mesh.sheet([from, y, z + lift], [1, 0, 0], UP, to - from, rise + lift, [0, y]);
      mesh.sheet([from, y + rise + lift, north ? z + run : z], [1, 0, 0], [0, 0, -1], to - from, Math.abs(run), [0, edge]);
    };
    // Extends below the parapets, which may thin out.
    tread("slabs", x0 - HALF_THICKNESS, x1 + HALF_THICKNESS, 0);
    tread("carpet", (x0 + x1 - carpet) / 2, (x0 + x1 + carpet) / 2, 0.012);
    mesh.surface("ashlar");
    for (const [x, side] of [[x0, -1], [x1, 1]] as const) buildSide(mesh, x + side * HALF_THICKNESS, side, [lower, y + rise], z, run);
  }
  const north = top > stairs.foot[1];
  const behind = top + (north ? 0.02 : -0.02);
  if (north) mesh.sheet([x0 - HALF_THICKNESS, lower, behind], [1, 0, 0], UP, width + HALF_THICKNESS * 2, upper - lower - 0.3, [x0, 0]);
  else mesh.sheet([x1 + HALF_THICKNESS, lower, behind], [-1, 0, 0], UP, width + HALF_THICKNESS * 2, upper - lower - 0.3, [-x1, 0]);
}

/** Adds the parapet on one side of stairs: -1 west, 1 east. */
export function buildParapet(mesh: CastleMesh, stairs: Stairs, [lower, upper]: Storeys, side: -1 | 1): void {
  const [x0, , x1] = stairArea(stairs);
  const { foot, top } = ends(stairs);
  const x = side < 0 ? x0 : x1;
  mesh.surface("ashlar");
  for (const { y, z, rise, run } of stepsOf(stairs, [lower, upper])) {
    const cap = y + rise + PARAPET_HEIGHT;
    buildSide(mesh, x + side * HALF_THICKNESS, side, [y + rise, cap], z, run);
    buildSide(mesh, x - side * HALF_THICKNESS, -side, [y, cap], z, run);
  }
  buildCoping(mesh, [x, lower, foot], [x, upper, top]);
}

/** Tops of the posts at the ends of stairs, for fires: two at the foot, two at the head. */
export function postTops(stairs: Stairs, storeys: Storeys): { storey: 0 | 1; at: Point }[] {
  const [x0, , x1] = stairArea(stairs);
  const { foot, top } = ends(stairs);
  const out = Math.sign(top - foot) * POST_SIZE.out;
  return [x0, x1].flatMap((x) => [
    { storey: 0 as const, at: [x, storeys[0] + POST_SIZE.height, foot - out] as const },
    { storey: 1 as const, at: [x, storeys[1] + POST_SIZE.height, top + out] as const },
  ]);
}

/**
 * Adds the carpet on the floor before stairs, which bends to the sides from which characters come and marks the stairs
 * from afar. `way`: 1 towards +z; `sides`: 1 for +x.
 */
export function buildLanding(mesh: CastleMesh, stairs: Stairs, [y, z]: readonly [y: number, z: number], way: number, sides: readonly number[]): void {
  const [x, width] = [stairs.foot[0], carpetOn(stairs)];
  const half = width / 2;
  const lay = (from: number, to: number, near: number, far: number): void => {
    const [low, high] = [Math.min(near, far), Math.max(near, far)];
    mesh.sheet([from, y + CARPET_OFFSET, high], [1, 0, 0], [0, 0, -1], to - from, high - low, [from, -high]);
  };
  const { step } = mesh;
  mesh.step = 1;
  mesh.surface("carpet", "#fff0ec");
  const bend = z + way * CARPET_BEND;
  lay(x - half, x + half, z, bend + way * width);
  for (const side of sides) lay(x + Math.min(side * half, side * (half + CARPET_REACH)), x + Math.max(side * half, side * (half + CARPET_REACH)), bend, bend + way * width);
  mesh.step = step;
}

const ends = ({ foot, top }: Stairs): { foot: number; top: number } => ({ foot: foot[1], top: top[1] });

/**
 * The lower front edge of each step, and its height and depth. Characters walk on a slope at the mean height of the
 * steps, so the first and the last one are half as high.
 */
function stepsOf(stairs: Stairs, [lower, upper]: Storeys): { y: number; z: number; rise: number; run: number }[] {
  const { foot, top } = ends(stairs);
  const count = Math.round((upper - lower) / RISER_HEIGHT);
  const [rise, run] = [(upper - lower) / count, (top - foot) / count];
  const steps = Array.from({ length: count }, (_, i) => ({ y: lower + (i - 0.5) * rise, z: foot + i * run, rise, run }));
  const edge = Math.sign(run) * EDGE_DISTANCE;
  return [...steps, { y: upper - rise / 2, z: top - edge, rise: rise / 2, run: edge }];
}

/** Adds a strip of wall along a step. `looks`: above 0 for east, else west. */
function buildSide(mesh: CastleMesh, x: number, looks: number, [from, to]: readonly [number, number], z: number, run: number): void {
  const { step } = mesh;
  mesh.step = LIGHT_DISTANCE;
  const [low, high] = [Math.min(z, z + run) - STRIP_OVERLAP, Math.max(z, z + run) + STRIP_OVERLAP];
  if (looks > 0) mesh.sheet([x, from, high], [0, 0, -1], UP, high - low, to - from, [-high, from]);
  else mesh.sheet([x, from, low], [0, 0, 1], UP, high - low, to - from, [low, from]);
  mesh.step = step;
}

/** Adds a sloping row of stones on a parapet, between two posts. */
function buildCoping(mesh: CastleMesh, [x, lower, foot]: Point, [, upper, top]: Point): void {
  const half = COPING_SIZE.wide / 2;
  const count = Math.round(Math.abs(top - foot) / 1.2);
  const at = (i: number, aside: number, above: number): Point => [x + aside, lower + ((upper - lower) * i) / count + above, foot + ((top - foot) * i) / count];
  for (let i = 0; i < count; i += 1) {
    mesh.surface("plaster", i % 2 ? "#b4aaa6" : "#a49a96");
    for (const side of top > foot ? [1, -1] : [-1, 1]) {
      const [low, high, edge, ridge] = [side * half, side * half, COPING_SIZE.to - 0.07, COPING_SIZE.to];
      const faces: [Point, Point, Point, Point][] = [
        [at(i + 1, low, COPING_SIZE.from), at(i, low, COPING_SIZE.from), at(i, high, edge), at(i + 1, high, edge)],
        [at(i + 1, high, edge), at(i, high, edge), at(i, 0, ridge), at(i + 1, 0, ridge)],
      ];
      for (const [a, b, c, d] of faces) {
        if (side * (top - foot) > 0) mesh.block(a, b, c, d);
        else mesh.block(b, a, d, c);
      }
    }
  }
  for (const [y, z, out] of [[lower, foot, -1], [upper, top, 1]] as const) {
    const place: Point = [x, y, z + out * Math.sign(top - foot) * POST_SIZE.out];
    mesh.within(placed(place), (it) => {
      it.surface("ashlar", "#c4b8b0").box([0, 0.62, 0], [POST_SIZE.width, 1.24, POST_SIZE.width], "-y+y");
      it.surface("plaster", "#b4aaa6").box([0, 1.28, 0], [POST_SIZE.width + 0.1, 0.1, POST_SIZE.width + 0.1]);
    });
  }
}

/** Adds balusters between two rails. */
export function buildRailing(mesh: CastleMesh, { low, high }: Box): void {
  const [x, z] = [(low[0] + high[0]) / 2, (low[2] + high[2]) / 2];
  const [w, d] = [high[0] - low[0], high[2] - low[2]];
  mesh
    .surface("planks", "#7a5842")
    .box([x, high[1], z], [w, 0.1, d])
    .box([x, low[1] + 0.06, z], [w, 0.12, d], "-y");
  const length = Math.max(w, d);
  const count = Math.ceil(length / 0.52);
  for (let i = 0; i <= count; i += 1) {
    const off = (i / count - 0.5) * length;
    const at: Point = w > d ? [x + off, low[1] + 0.58, z] : [x, low[1] + 0.58, z + off];
    const post = i % 8 === 0;
    mesh.box(at, post ? [0.15, 1.16, 0.15] : [0.07, 0.94, 0.07], "-y+y");
    // Lower than the posts of stairs, in which some railings end.
    if (post) mesh.sphere([at[0], low[1] + 1.2, at[2]], 0.11, 5, 3);
  }
}
