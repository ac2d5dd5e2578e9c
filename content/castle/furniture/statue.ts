import { Matrix4 } from "three";
import { type FlutedRing, fluted } from "../../gltf/fluted.ts";
import type { Point } from "../../gltf/MeshBuilder.ts";
import { placed } from "../../gltf/placed.ts";
import type { CastleMesh } from "../CastleMesh.ts";
import { addCurvedSurface } from "./addCurvedSurface.ts";
import type { Piece } from "./Piece.ts";
import { stoneFace } from "./stoneFace.ts";

/** Area without cracks in the texture of fine stone: left, top, width and height as shares of it. */
const SMOOTH_AREA = [0.39, 0.69, 0.5, 0.26] as const;
const STONE_TINT = "#a49c9c";
const FIGURE_TINT = "#bcb8be";

const FOLD_COUNT = 6;
const ROBE_SIDES = 24;
const ROBE_RINGS: readonly FlutedRing[] = [[0.4, 0, 0.1], [0.27, 0.6, 0.075], [0.205, 1.02, 0.03], [0.225, 1.24, 0.01], [0.08, 1.46]];

/** A robe with darker folds. */
function robe(mesh: CastleMesh): void {
  const first = mesh.vertexCount;
  fluted(mesh, ROBE_RINGS, FOLD_COUNT, ROBE_SIDES);
  let next = 0;
  mesh.paint((colour) => {
    const [ring, side] = [Math.floor(next / (ROBE_SIDES + 1)), next % (ROBE_SIDES + 1)];
    const ridge = Math.abs(Math.cos((side / ROBE_SIDES) * Math.PI * FOLD_COUNT));
    colour.multiplyScalar(1 - (1 - ridge) * Math.min(0.6, (ROBE_RINGS[ring]?.[2] ?? 0) * 9));
    next += 1;
  }, first);
}

/** Upper edge of a wing from the shoulder blade outwards: [x, y] in metres. */
const WING_EDGE = [[0.05, 1.18], [0.17, 1.58], [0.34, 1.73], [0.49, 1.62], [0.55, 1.4]] as const;
/** Heights of the feathers' tips below that edge, in metres. */
const FEATHER_TIPS = [0.72, 0.56, 0.42, 0.4, 0.56];
const FEATHER_COUNT = 6;
/** Share of the wing's height up to which the long feathers are visible below others. */
const COVERED_SHARE = 0.52;

/** Interpolates in a list at a share of its length. */
function valueAt(places: readonly number[], share: number): number {
  const place = Math.min(share, 0.9999) * (places.length - 1);
  const from = Math.floor(place);
  return (places[from] ?? 0) + ((places[from + 1] ?? 0) - (places[from] ?? 0)) * (place - from);
}

/** Distance of a wing behind the middle of the body: close to the back, and bent forwards round the arms. */
const depthAt = (x: number, y: number): number => (0.25 + 0.11 * Math.max(0, 1 - y) - 0.05 * Math.max(0, 1 - x / 0.12)) * Math.sqrt(Math.max(0.05, 1 - (x / 0.62) ** 2));

/** A wing folded behind the back. */
function wing(mesh: CastleMesh, side: number): void {
  mesh.tube(WING_EDGE.map(([x, y]): Point => [x * side, y, depthAt(x, y)]), [0.03, 0.05, 0.05, 0.045, 0.02], 5);
  // 0 between two feathers, 1 along the middle of one.
  const ridge = (u: number): number => 1 - Math.abs(((u * FEATHER_COUNT) % 1) * 2 - 1);
  for (const face of [-1, 1]) {
    const from = (u: number): number => (side * face > 0 ? u : 1 - u);
    addCurvedSurface(mesh, {
      columns: Array.from({ length: FEATHER_COUNT * 2 + 1 }, (_, i) => i / FEATHER_COUNT / 2),
      rows: [0, COVERED_SHARE - 0.02, COVERED_SHARE + 0.02, 1],
      size: [0.5, 1.2],
      at: (u, v) => {
        const [place, thick] = [from(u), v > COVERED_SHARE ? 0.035 : 0.012];
        const [x, top] = [0, 1].map((axis) => valueAt(WING_EDGE.map((point) => point[axis] ?? 0), 0.1 + 0.9 * place)) as [number, number];
        const tip = valueAt(FEATHER_TIPS, place) + (1 - ridge(u)) * 0.11;
        const lift = v > COVERED_SHARE ? 0 : (1 - ridge(u)) * 0.04 * (v / COVERED_SHARE);
        const y = tip + (top - tip) * v + lift;
        return [x * side, y, depthAt(x, y) + face * (thick + 0.014 * ridge(u))];
      },
      // With a shadow below the upper feathers.
      shade: (u, v) => (0.42 + 0.66 * ridge(u)) * (Math.abs(v - COVERED_SHARE + 0.02) < 0.01 ? 0.4 : 1),
    });
  }
}

/** An arm from the shoulder to the joined hands. */
function arm(mesh: CastleMesh, side: number): void {
  const at = (x: number, y: number, z: number): Point => [x * side, y, z];
  mesh.tube([at(0.17, 1.34, 0.01), at(0.265, 1.18, -0.02), at(0.25, 1.04, -0.11), at(0.15, 1.04, -0.22), at(0.035, 1.12, -0.285)], [0.07, 0.095, 0.1, 0.09, 0.05], 6);
  mesh.tube([at(0.03, 1.1, -0.285), at(0.022, 1.2, -0.305), at(0.014, 1.32, -0.325)], [0.026, 0.034, 0.008], 4);
}

/** A bowed head in a hood that falls on the shoulders. */
function head(mesh: CastleMesh): void {
  mesh.within(placed([0, 1.36, 0.02], [12, 0, 0]), (hood) => hood.lathe([[0.235, -0.12], [0.165, 0.02], [0.165, 0.2], [0.105, 0.32], [0, 0.365]], 12));
  mesh.within(placed([0, 1.515, -0.1], [12, 0, 0]), (it) => {
    // The hem round the face.
    const oval = new Matrix4().makeRotationX(-Math.PI / 2).premultiply(new Matrix4().makeScale(1, 1.3, 1));
    it.within(oval, (hem) => hem.lathe([[0.128, -0.02], [0.11, 0.05], [0.09, 0]], 12));
    stoneFace(it);
  });
}

/** A mourning angel. */
export const statue: Piece = {
  size: [0.95, 2.7, 0.95],
  build({ mesh }) {
    mesh.surface("ashlar", STONE_TINT).box([0, 0.33, 0], [0.88, 0.66, 0.88], "-y+y");
    mesh.surface("plaster", "#aaa29e").box([0, 0.06, 0], [0.98, 0.12, 0.98], "-y").box([0, 0.7, 0], [1, 0.1, 1]);
    mesh.surface("plaster", FIGURE_TINT);
    const [left, top, width, height] = mesh.pictureArea;
    mesh.pictureArea = [left + width * SMOOTH_AREA[0], top + height * SMOOTH_AREA[1], width * SMOOTH_AREA[2], height * SMOOTH_AREA[3]];
    mesh.within(placed([0, 0.75, 0]), (it) => {
      robe(it);
      head(it);
      for (const side of [-1, 1]) {
        arm(it, side);
        wing(it, side);
      }
    });
  },
};
