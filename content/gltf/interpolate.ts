import type { Point } from "./MeshBuilder.ts";

/** Linear interpolation between two points. */
export const interpolate = (from: Point, to: Point, share: number): Point => [
  from[0] + (to[0] - from[0]) * share,
  from[1] + (to[1] - from[1]) * share,
  from[2] + (to[2] - from[2]) * share,
];
