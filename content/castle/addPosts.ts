import type { MeshBuilder } from "../gltf/MeshBuilder.ts";
import { placed } from "../gltf/placed.ts";
import { pieceOf } from "./furniture/furniture.ts";
import type { Plan } from "./Plan.ts";
import { addBox, type Solids, stairArea } from "./Solids.ts";
import { NEWEL } from "./stairsAndRails.ts";

/** Adds colliders for what no camera sees through, besides the walls: what carries the house, and the posts of stairs. */
export function addPosts(mesh: MeshBuilder, plan: Plan, solids: Solids): void {
  const bearing = plan.furniture.filter(({ kind }) => pieceOf(kind).bears);
  for (const { low, high } of solids.furniture(bearing)) {
    const [width, depth] = [high[0] - low[0], high[2] - low[2]];
    if (Math.abs(width - depth) > 0.01) addBox(mesh, { low, high });
    // The corners of a box would stop looks that pass a pillar.
    else mesh.within(placed([low[0] + width / 2, low[1], low[2] + width / 2]), (it) => it.cylinder(width * 0.45, high[1] - low[1], 8));
  }
  for (const stairs of plan.stairs) {
    const [x0, , x1] = stairArea(stairs);
    const out = NEWEL.out * Math.sign(stairs.top[1] - stairs.foot[1]);
    const ends = [[plan.storeys[0], stairs.foot[1] - out], [plan.storeys[1], stairs.top[1] + out]] as const;
    for (const x of [x0, x1]) for (const [y, z] of ends) mesh.box([x, y + NEWEL.height / 2, z], [NEWEL.width, NEWEL.height, NEWEL.width]);
  }
}
