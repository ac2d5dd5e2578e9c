import type { Node } from "@gltf-transform/core";
import { dimmed } from "./dimmed.ts";
import { MeshBuilder, type Point } from "./MeshBuilder.ts";
import type { ModelFile } from "./ModelFile.ts";

/** Light that hangs in the air: round, or a shaft when it ends elsewhere than it begins. */
export interface AirLight {
  from: Point;
  to?: Point;
  /** Metres. */
  radius: number;
  /** Of its heart, as on a screen. */
  colour: string;
  /** Metres from the camera: nearer ones don't show. At most 16. */
  unseenWithin?: number;
  /** Shines behind a figure that stands in it. Only for round ones. */
  behind?: boolean;
}

/** Metres that the picture's place 0 or 1 stands for. */
const REACH = 4;
const CORNERS = [
  [-1, -1],
  [1, -1],
  [1, 1],
  [-1, 1],
] as const;

/** Of the index, for each that doesn't shine behind a figure. */
export const AIR_LIGHT_CORNERS = 6;

/** Gives the node all of them as one body, which turns to the camera by itself. */
export function addAirLights(file: ModelFile, node: Node, lights: readonly AirLight[]): void {
  const mesh = new MeshBuilder();
  for (const { from, to, radius, colour, unseenWithin = 0, behind = false } of lights) {
    const way = to ? ([to[0] - from[0], to[1] - from[1], to[2] - from[2]] as const) : ([0, 0, 0] as const);
    const first = mesh.vertexCount;
    for (const [aside, along] of CORNERS) {
      // A shaft is as long as its line: it only fades towards its far end.
      const far = to && along > 0;
      mesh.colour(far ? dimmed(colour, 0.12) : colour);
      mesh.vertex(far ? to : from, way, [aside, along * (to ? 0.01 / radius : 1)].map((part) => 0.5 + (part * radius) / REACH / 2) as [number, number]);
    }
    mesh.triangle(first, first + 1, first + 2).triangle(first, first + 2, first + 3);
    mesh.alphas.fill(1 - unseenWithin / 16, first);
    if (!behind) continue;
    // Shorter than a shaft's: so the shader tells them apart.
    mesh.normals.fill(0.3, first * 3);
    // Nothing to see, but it makes the body as large as its light: else it would go out at the picture's edge.
    const [low, high] = [-radius, radius].map((aside) => mesh.vertex([from[0], from[1] + aside, from[2]], [0, 0, 0], [0.5, 0.5]));
    mesh.triangle(low, high, high);
  }
  file.compactMesh(node, mesh, file.material("air", { alpha: "blend", doubleSided: true, extras: { light: "air", add: true } }));
}
