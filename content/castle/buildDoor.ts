import { type Matrix4, Vector3 } from "three";
import { placed } from "../gltf/placed.ts";
import { doorPlace } from "./doorPlace.ts";
import { leafPlace } from "./leafPlace.ts";
import { archCorners, archFrame, brokenLeaf } from "./openings.ts";
import { type Plan, roomAt } from "./Plan.ts";
import { DOOR_HEIGHT } from "./Solids.ts";
import type { Zone } from "./Zone.ts";

/** Angle between an open leaf and its wall, in degrees. It leaves no space for a camera. */
const LEAF_ANGLE = 4;
/** Distance from the opening to the hinge, in metres, which keeps the frame clear. */
const HINGE_DISTANCE = 0.26;

/**
 * The open leaf of a door. `hung`: transform of its hinge, from which it extends along x. Undefined if the door has
 * none.
 */
function openLeaf(plan: Plan, door: Plan["doors"][number]): { hung: Matrix4; width: number; height: number } | undefined {
  const leaf = leafPlace(plan, door);
  if (!leaf) return undefined;
  const { hinge, side } = leaf;
  const turn = hinge < 0 ? 180 - LEAF_ANGLE : LEAF_ANGLE;
  const hung = placed([hinge * (door.width / 2 + HINGE_DISTANCE), 0, side * (plan.wallThickness / 2 + 0.1)], [0, -side * turn, 0]);
  return { hung: doorPlace(plan, door).multiply(hung), width: door.width * 0.95 - HINGE_DISTANCE, height: DOOR_HEIGHT * 0.97 };
}

/** Adds the frame of a door between two rooms, and in some doors the rest of a broken leaf. */
export function buildDoor(zone: Zone, plan: Plan, door: Plan["doors"][number]): void {
  const { storey, width } = door;
  const deep = plan.wallThickness / 2;
  const [y, height] = [plan.storeys[storey], DOOR_HEIGHT];
  const place = doorPlace(plan, door);
  const { mesh } = zone;
  zone.addPiece(() => mesh.within(place, (it) => {
    archFrame(it, { width, height, front: -deep - 0.05, back: deep + 0.05, bothSides: true });
    for (const looks of [-1, 1] as const) {
      const [ahead, , aside] = new Vector3(0, 0, looks * (deep + 0.5)).applyMatrix4(place).toArray();
      const room = roomAt(plan, ahead, aside, storey);
      if (room) archCorners(it, { width, height }, looks * deep, looks, room.walls, y - plan.storeys[room.storey]);
    }
  }), 1);
  mesh.within(place, (it) => it.surface("slabs", "#b0a8a8").sheet([-width / 2, 0.012, deep], [1, 0, 0], [0, 0, -1], width, deep * 2));
  const leaf = openLeaf(plan, door);
  if (leaf) zone.addPiece(() => mesh.within(leaf.hung, (it) => brokenLeaf(it, leaf.width, leaf.height)));
}
