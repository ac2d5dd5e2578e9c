/*
 * The unit vector of the y axis, as a shared point.
 */
import type { Point } from "./MeshBuilder.ts";

export const UP: Point = [0, 1, 0];
