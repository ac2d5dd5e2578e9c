import type { Node } from "@gltf-transform/core";
import { dimmed } from "./dimmed.ts";
import { MeshBuilder, type Point } from "./MeshBuilder.ts";
import type { ModelFile } from "./ModelFile.ts";

/** A volumetric light: round, or a shaft if it has an end point. */
export interface AirLight {
  from: Point;
  to?: Point;
  /** Metres. */
  radius: number;
  /** Colour at its centre, in sRGB. */
  colour: string;
  /** Distance from the camera below which it is invisible, in metres. At most 16. */
  unseenWithin?: number;
  /** Draws a round light behind the characters that stand in it. */
  behind?: boolean;
}

/** Range of the UVs, in metres. */
const UV_RANGE = 4;
const CORNERS = [
  [-1, -1],
  [1, -1],
  [1, 1],
  [-1, 1],
] as const;

/** Indices for each light that isn't drawn behind characters. */
export const AIR_LIGHT_CORNERS = 6;

/** Gives the node one mesh with all lights, which are billboards. */
export function addAirLights(file: ModelFile, node: Node, lights: readonly AirLight[]): void {
  const mesh = new MeshBuilder();
  for (const { from, to, radius, colour, unseenWithin = 0, behind = false } of lights) {
    const way = to ? ([to[0] - from[0], to[1] - from[1], to[2] - from[2]] as const) : ([0, 0, 0] as const);
    const first = mesh.vertexCount;
    for (const [aside, along] of CORNERS) {
      // A shaft keeps its length and fades towards its far end.
      const far = to && along > 0;
      mesh.colour(far ? dimmed(colour, 0.12) : colour);
      mesh.vertex(far ? to : from, way, [aside, along * (to ? 0.01 / radius : 1)].map((part) => 0.5 + (part * radius) / UV_RANGE / 2) as [number, number]);
    }
    mesh.triangle(first, first + 1, first + 2).triangle(first, first + 2, first + 3);
    mesh.alphas.fill(1 - unseenWithin / 16, first);
    if (!behind) continue;
    // The shader recognises these lights by normals that are shorter than a shaft's.
    mesh.normals.fill(0.3, first * 3);
    // An invisible triangle extends the bounding box to the size of the light, for frustum culling.
    const [low, high] = [-radius, radius].map((aside) => mesh.vertex([from[0], from[1] + aside, from[2]], [0, 0, 0], [0.5, 0.5]));
    mesh.triangle(low, high, high);
  }
  file.compactMesh(node, mesh, file.material("air", { alpha: "blend", doubleSided: true, extras: { light: "air", add: true } }));
}
