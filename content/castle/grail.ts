import { fluted, type FlutedRing } from "../gltf/fluted.ts";
import { MeshBuilder, type Point } from "../gltf/MeshBuilder.ts";
import { placed } from "../gltf/placed.ts";

const GOLD = "#c8913c";
const OLD_GOLD = "#8e6428";
const RUBY = "#b8182c";
const LOBE_COUNT = 9;

/** Height of the full grail's light above its foot, in metres. */
export const GRAIL_LIGHT = 1.8;

/** Inside of the cup in metres: heights of its bottom and brim, and its radius at both. */
export const CUP = { bottom: 0.86, top: 1.52, narrow: 0.3, wide: 0.74 };

const FOOT_RINGS: FlutedRing[] = [[0, 0], [0.44, 0], [0.47, 0.03], [0.45, 0.07, 0.01], [0.36, 0.11, 0.04], [0.2, 0.18, 0.03], [0.11, 0.28], [0.085, 0.38]];
const KNOP_RINGS: FlutedRing[] = [[0.085, 0.36], [0.13, 0.39], [0.2, 0.46, 0.02], [0.2, 0.5, 0.02], [0.13, 0.57], [0.085, 0.6]];
const BOWL_RINGS: FlutedRing[] = [
  [0.085, 0.6], [0.12, 0.66], [0.26, 0.71, 0.02], [0.46, 0.82, 0.05], [0.6, 0.97, 0.05], [0.655, 1.1, 0.02],
  [0.7, 1.13], [0.7, 1.17], [0.66, 1.2], [0.67, 1.32], [0.73, 1.46], [0.81, 1.55], [0.82, 1.58], [0.79, 1.59],
  [0.74, 1.52], [0.62, 1.2], [0.48, 0.96], [0.3, CUP.bottom], [0, CUP.bottom - 0.02],
];

/** The grail: fluted gold with rubies and two handles, 1.6 m high, standing on the origin. */
export function chalice(): MeshBuilder {
  const mesh = new MeshBuilder().colour(GOLD);
  for (const part of [FOOT_RINGS, KNOP_RINGS, BOWL_RINGS]) fluted(mesh, part, LOBE_COUNT);
  // Tarnished in its hollows, bright at worn edges.
  mesh.paint((paint, { x, y, z }) => {
    const hollow = Math.abs(Math.cos((Math.atan2(x, z) * LOBE_COUNT) / 2));
    if (y < 1.1) paint.multiplyScalar(0.45 + 0.6 * hollow ** 0.6);
  });
  for (const side of [-1, 1]) {
    const curve: Point[] = [[0.62, 1.02, 0], [0.84, 0.94, 0], [1.02, 1.1, 0], [1.0, 1.34, 0], [0.86, 1.42, 0], [0.84, 1.3, 0], [0.92, 1.27, 0]];
    mesh.colour(OLD_GOLD).tube(curve.map(([x, y, z]): Point => [x * side, y, z]), [0.05, 0.045, 0.05, 0.042, 0.036, 0.028, 0.01], 8);
  }
  const jewels = (count: number, radius: number, height: number, size: number): void => {
    for (let i = 0; i < count; i += 1) {
      const turn = ((i + 0.5) / count) * Math.PI * 2;
      mesh.within(placed([Math.sin(turn) * radius, height, Math.cos(turn) * radius], [0, (turn * 180) / Math.PI, 0]), (it) => {
        it.colour(GOLD).sphere([0, 0, 0], [size * 1.35, size * 1.35, size * 0.5], 7, 2);
        it.colour(i % 2 ? RUBY : "#2a4ab8").sphere([0, 0, size * 0.3], [size, size, size * 0.7], 6, 4);
      });
    }
  };
  jewels(LOBE_COUNT, 0.675, 1.26, 0.058);
  jewels(6, 0.2, 0.48, 0.036);
  return mesh;
}

/** Two rings with signs that turn round the cup, one inside the other. */
export function hoops(): MeshBuilder {
  const mesh = new MeshBuilder();
  for (const [radius, tilt, count] of [[1.32, 16, 12], [1.5, -24, 9]] as const) {
    mesh.within(placed([0, 0, 0], [tilt, 0, tilt * 0.6]), (it) => {
      const circle = Array.from({ length: 49 }, (_, i): Point => [Math.sin((i / 24) * Math.PI) * radius, 0, Math.cos((i / 24) * Math.PI) * radius]);
      it.colour(GOLD).tube(circle, 0.016, 5);
      for (let i = 0; i < count; i += 1) {
        const turn = (i / count) * Math.PI * 2;
        it.within(placed([Math.sin(turn) * radius, 0, Math.cos(turn) * radius], [0, (turn * 180) / Math.PI, 0]), (sign) =>
          sign.colour(OLD_GOLD).sphere([0, 0, 0], [0.03, 0.12, 0.03], 4, 2).sphere([0, 0, 0], [0.07, 0.035, 0.02], 4, 2),
        );
      }
    });
  }
  return mesh;
}
