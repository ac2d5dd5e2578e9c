import type { MeshBuilder } from "../gltf/MeshBuilder.ts";
import { pieceOf } from "./furniture/furniture.ts";
import type { Plan } from "./Plan.ts";
import { addBox, type Solids, stairArea } from "./Solids.ts";
import { NEWEL } from "./stairsAndRails.ts";

/** Adds colliders for what no camera sees through, besides the walls of the rooms: walls that stand alone, the backs of places to hide, and the posts of stairs. */
export function addPosts(mesh: MeshBuilder, plan: Plan, solids: Solids): void {
  const bearing = plan.furniture.filter(({ kind }) => pieceOf(kind).bears);
  for (const box of [...solids.furniture(bearing), ...solids.hideoutBacks()]) addBox(mesh, box);
  for (const stairs of plan.stairs) {
    const [x0, , x1] = stairArea(stairs);
    const out = NEWEL.out * Math.sign(stairs.top[1] - stairs.foot[1]);
    const ends = [[plan.storeys[0], stairs.foot[1] - out], [plan.storeys[1], stairs.top[1] + out]] as const;
    for (const x of [x0, x1]) for (const [y, z] of ends) mesh.box([x, y + NEWEL.height / 2, z], [NEWEL.width, NEWEL.height, NEWEL.width]);
  }
}
