import type { Point } from "../../gltf/MeshBuilder.ts";

export const add = ([x, y, z]: Point, dx: number, dy: number, dz: number): Point => [x + dx, y + dy, z + dz];
