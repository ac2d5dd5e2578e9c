import type { Point } from "../gltf/MeshBuilder.ts";
import { placed } from "../gltf/placed.ts";
import { UP } from "../gltf/up.ts";
import type { CastleMesh } from "./CastleMesh.ts";
import { type Box, stairArea } from "./Solids.ts";
import type { Stairs } from "./Plan.ts";

const RISER = 0.2;
/** Metres by which the last riser stands before the upper floor. */
const EDGE = 0.02;
/** Metres from a step to the parapet's wall above it; its coping hides how that rises step by step. */
const PARAPET = 0.8;
/** Half of its thickness. */
const HALF = 0.1;
/** The posts at the ends of parapets, which carry fires; `out`: from the end of the stairs to their middle; nobody may walk into them. */
const NEWEL = { width: 0.38, height: 1.33, out: -0.1 };
/** Metres from a floor up to the carpet on it, from stairs to where that bends, and from there to its end. */
const LIFT = 0.014;
const BARE = 0.35;
const REACH = 2.8;
const COPING = { wide: 0.34, from: 0.78, to: 1.12 };

/** Metres by which the strips of those lap over each other: their corners don't meet, and bright dots would show between them. */
const LAP = 0.002;

/** Metres between the places on their sides where light is baked. */
const SIDE_LIGHT = 4;

/** Heights of the floors. */
type Storeys = readonly [lower: number, upper: number];

/** Width of the carpet. */
const carpetOn = ({ width }: Stairs): number => (width > 4 ? 2.4 : 1.5);

/** Steps with their closed sides, up to the parapets, and their carpet. */
export function buildStairs(mesh: CastleMesh, stairs: Stairs, [lower, upper]: Storeys): void {
  const [x0, , x1] = stairArea(stairs);
  const { top } = ends(stairs);
  const width = x1 - x0;
  const carpet = carpetOn(stairs);
  for (const { y, z, rise, run } of stepsOf(stairs, [lower, upper])) {
    const north = run > 0;
    const edge = north ? z : z + run;
    const tread = (surface: "slabs" | "carpet", from: number, to: number, lift: number): void => {
      mesh.wear(surface, "#c0b8b8");
      // The riser looks down the stairs.
      if (north) mesh.sheet([to, y, z - lift], [-1, 0, 0], UP, to - from, rise + lift, [0, y]);
      else mesh.sheet([from, y, z + lift], [1, 0, 0], UP, to - from, rise + lift, [0, y]);
      mesh.sheet([from, y + rise + lift, north ? z + run : z], [1, 0, 0], [0, 0, -1], to - from, Math.abs(run), [0, edge]);
    };
    // Parapets stand on it, and may be see-through.
    tread("slabs", x0 - HALF, x1 + HALF, 0);
    tread("carpet", (x0 + x1 - carpet) / 2, (x0 + x1 + carpet) / 2, 0.012);
    mesh.wear("ashlar");
    for (const [x, side] of [[x0, -1], [x1, 1]] as const) buildSide(mesh, x + side * HALF, side, [lower, y + rise], z, run);
  }
  const north = top > stairs.foot[1];
  const behind = top + (north ? 0.02 : -0.02);
  if (north) mesh.sheet([x0 - HALF, lower, behind], [1, 0, 0], UP, width + HALF * 2, upper - lower - 0.3, [x0, 0]);
  else mesh.sheet([x1 + HALF, lower, behind], [-1, 0, 0], UP, width + HALF * 2, upper - lower - 0.3, [-x1, 0]);
}

/** The parapet on one side of stairs: -1 west, 1 east. */
export function buildParapet(mesh: CastleMesh, stairs: Stairs, [lower, upper]: Storeys, side: -1 | 1): void {
  const [x0, , x1] = stairArea(stairs);
  const { foot, top } = ends(stairs);
  const x = side < 0 ? x0 : x1;
  mesh.wear("ashlar");
  for (const { y, z, rise, run } of stepsOf(stairs, [lower, upper])) {
    const cap = y + rise + PARAPET;
    buildSide(mesh, x + side * HALF, side, [y + rise, cap], z, run);
    buildSide(mesh, x - side * HALF, -side, [y, cap], z, run);
  }
  buildCoping(mesh, [x, lower, foot], [x, upper, top]);
}

/** Where the posts of stairs end, so that fires can burn there: two at the foot, two at the head. */
export function newelTops(stairs: Stairs, storeys: Storeys): { storey: 0 | 1; at: Point }[] {
  const [x0, , x1] = stairArea(stairs);
  const { foot, top } = ends(stairs);
  const out = Math.sign(top - foot) * NEWEL.out;
  return [x0, x1].flatMap((x) => [
    { storey: 0 as const, at: [x, storeys[0] + NEWEL.height, foot - out] as const },
    { storey: 1 as const, at: [x, storeys[1] + NEWEL.height, top + out] as const },
  ]);
}

/** The carpet runs on over the floor before stairs, and bends to the sides from which people come: one sees from afar where they begin. `way`: 1 towards +z; `sides`: 1 for +x. */
export function buildLanding(mesh: CastleMesh, stairs: Stairs, [y, z]: readonly [y: number, z: number], way: number, sides: readonly number[]): void {
  const [x, width] = [stairs.foot[0], carpetOn(stairs)];
  const half = width / 2;
  const lay = (from: number, to: number, near: number, far: number): void => {
    const [low, high] = [Math.min(near, far), Math.max(near, far)];
    mesh.sheet([from, y + LIFT, high], [1, 0, 0], [0, 0, -1], to - from, high - low, [from, -high]);
  };
  const { step } = mesh;
  mesh.step = 1;
  mesh.wear("carpet", "#fff0ec");
  const bend = z + way * BARE;
  lay(x - half, x + half, z, bend + way * width);
  for (const side of sides) lay(x + Math.min(side * half, side * (half + REACH)), x + Math.max(side * half, side * (half + REACH)), bend, bend + way * width);
  mesh.step = step;
}

const ends = ({ foot, top }: Stairs): { foot: number; top: number } => ({ foot: foot[1], top: top[1] });

/** The lower front edge of each step, and how far it goes up and on. Who walks the slope between the floors is half a riser above or below them: feet stand on them. */
function stepsOf(stairs: Stairs, [lower, upper]: Storeys): { y: number; z: number; rise: number; run: number }[] {
  const { foot, top } = ends(stairs);
  const count = Math.round((upper - lower) / RISER);
  const [rise, run] = [(upper - lower) / count, (top - foot) / count];
  const steps = Array.from({ length: count }, (_, i) => ({ y: lower + (i - 0.5) * rise, z: foot + i * run, rise, run }));
  const edge = Math.sign(run) * EDGE;
  return [...steps, { y: upper - rise / 2, z: top - edge, rise: rise / 2, run: edge }];
}

/** A strip of wall along one step that looks east (above 0) or west. */
function buildSide(mesh: CastleMesh, x: number, looks: number, [from, to]: readonly [number, number], z: number, run: number): void {
  const { step } = mesh;
  mesh.step = SIDE_LIGHT;
  const [low, high] = [Math.min(z, z + run) - LAP, Math.max(z, z + run) + LAP];
  if (looks > 0) mesh.sheet([x, from, high], [0, 0, -1], UP, high - low, to - from, [-high, from]);
  else mesh.sheet([x, from, low], [0, 0, 1], UP, high - low, to - from, [low, from]);
  mesh.step = step;
}

/** A sloping row of stones on a parapet, between two posts. */
function buildCoping(mesh: CastleMesh, [x, lower, foot]: Point, [, upper, top]: Point): void {
  const half = COPING.wide / 2;
  const count = Math.round(Math.abs(top - foot) / 1.2);
  const at = (i: number, aside: number, above: number): Point => [x + aside, lower + ((upper - lower) * i) / count + above, foot + ((top - foot) * i) / count];
  for (let i = 0; i < count; i += 1) {
    mesh.wear("plaster", i % 2 ? "#b4aaa6" : "#a49a96");
    for (const side of top > foot ? [1, -1] : [-1, 1]) {
      const [low, high, edge, ridge] = [side * half, side * half, COPING.to - 0.07, COPING.to];
      const faces: [Point, Point, Point, Point][] = [
        [at(i + 1, low, COPING.from), at(i, low, COPING.from), at(i, high, edge), at(i + 1, high, edge)],
        [at(i + 1, high, edge), at(i, high, edge), at(i, 0, ridge), at(i + 1, 0, ridge)],
      ];
      for (const [a, b, c, d] of faces) {
        if (side * (top - foot) > 0) mesh.block(a, b, c, d);
        else mesh.block(b, a, d, c);
      }
    }
  }
  for (const [y, z, out] of [[lower, foot, -1], [upper, top, 1]] as const) {
    const place: Point = [x, y, z + out * Math.sign(top - foot) * NEWEL.out];
    mesh.within(placed(place), (it) => {
      it.wear("ashlar", "#c4b8b0").box([0, 0.62, 0], [NEWEL.width, 1.24, NEWEL.width], "-y+y");
      it.wear("plaster", "#b4aaa6").box([0, 1.28, 0], [NEWEL.width + 0.1, 0.1, NEWEL.width + 0.1]);
    });
  }
}

/** Balusters between two rails. */
export function buildRailing(mesh: CastleMesh, { low, high }: Box): void {
  const [x, z] = [(low[0] + high[0]) / 2, (low[2] + high[2]) / 2];
  const [w, d] = [high[0] - low[0], high[2] - low[2]];
  mesh
    .wear("planks", "#7a5842")
    .box([x, high[1], z], [w, 0.1, d])
    .box([x, low[1] + 0.06, z], [w, 0.12, d], "-y");
  const length = Math.max(w, d);
  const count = Math.ceil(length / 0.52);
  for (let i = 0; i <= count; i += 1) {
    const off = (i / count - 0.5) * length;
    const at: Point = w > d ? [x + off, low[1] + 0.58, z] : [x, low[1] + 0.58, z + off];
    const post = i % 8 === 0;
    mesh.box(at, post ? [0.15, 1.16, 0.15] : [0.07, 0.94, 0.07], "-y+y");
    // Lower than the posts of stairs, in which some end.
    if (post) mesh.sphere([at[0], low[1] + 1.2, at[2]], 0.11, 5, 3);
  }
}
