import type { Vector3 } from "../../engine/space/Vector3.ts";

/** Metres along its points, from the first to the last. */
export const lengthOfWay = (way: readonly Vector3[]): number => way.reduce((sum, point, i) => sum + point.distanceTo(way[i - 1] ?? point), 0);
