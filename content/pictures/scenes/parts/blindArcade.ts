import type { Zone } from "../../../castle/Zone.ts";
import { wallArch, wallPier } from "../../../castle/wallBays.ts";
import type { Point } from "../../../gltf/MeshBuilder.ts";
import { placed } from "../../../gltf/placed.ts";

/** Pointed arches on piers before a wall that faces +z. `places`: x of each pier. */
export function blindArcade({ mesh }: Zone, places: readonly number[], z: number, spring: number, tip: number): void {
  places.forEach((x, i) => {
    const foot: Point = [x, 0, z];
    mesh.within(placed(foot, [0, 180, 0]), (it) => wallPier(it, spring, true));
    const next = places[i + 1];
    if (next !== undefined) wallArch(mesh, foot, [next, 0, z], { spring, tip, turn: 180 });
  });
}
