import { Vector3 } from "three";
import { doorPlace } from "./doorPlace.ts";
import { openLeaf } from "./openLeaf.ts";
import { archCorners, archFrame, brokenLeaf } from "./openings.ts";
import { type Plan, roomAt } from "./Plan.ts";
import { DOOR_HEIGHT } from "./Solids.ts";
import type { Zone } from "./Zone.ts";

/** The frame of a door that joins two rooms, and sometimes what is left of a leaf, at the wall. */
export function buildDoor(zone: Zone, plan: Plan, door: Plan["doors"][number]): void {
  const { storey, width } = door;
  const deep = plan.wallThickness / 2;
  const [y, height] = [plan.storeys[storey], DOOR_HEIGHT];
  const place = doorPlace(plan, door);
  const { mesh } = zone;
  zone.stand(() => mesh.within(place, (it) => {
    archFrame(it, { width, height, front: -deep - 0.05, back: deep + 0.05, bothSides: true });
    for (const looks of [-1, 1] as const) {
      const [ahead, , aside] = new Vector3(0, 0, looks * (deep + 0.5)).applyMatrix4(place).toArray();
      const room = roomAt(plan, ahead, aside, storey);
      if (room) archCorners(it, { width, height }, looks * deep, looks, room.walls, y - plan.storeys[room.storey]);
    }
  }), 1);
  mesh.within(place, (it) => it.wear("slabs", "#b0a8a8").sheet([-width / 2, 0.012, deep], [1, 0, 0], [0, 0, -1], width, deep * 2));
  const leaf = openLeaf(plan, door);
  if (leaf) zone.stand(() => mesh.within(leaf.hung, (it) => brokenLeaf(it, leaf.width, leaf.height)));
}
