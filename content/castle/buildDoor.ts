import { Vector3 } from "three";
import { placed } from "../gltf/placed.ts";
import { archCorners, archFrame, doorLeaf } from "./openings.ts";
import { type Plan, roomAt } from "./Plan.ts";
import { DOOR_HEIGHT, runsAlongX } from "./Solids.ts";
import { dice } from "../noise.ts";
import type { Zone } from "./Zone.ts";

/** The frame of a door that joins two rooms, and sometimes a leaf that stands open. */
export function buildDoor(zone: Zone, plan: Plan, door: Plan["doors"][number]): void {
  const { at: [x, z], storey, width } = door;
  const deep = plan.wallThickness / 2;
  const [y, height] = [plan.storeys[storey], DOOR_HEIGHT];
  const place = placed([x, y, z], [0, runsAlongX(plan, door) ? 0 : 90, 0]);
  const { mesh } = zone;
  mesh.within(place, (it) => {
    archFrame(it, { width, height, front: -deep - 0.05, back: deep + 0.05, bothSides: true });
    for (const looks of [-1, 1] as const) {
      const [ahead, , aside] = new Vector3(0, 0, looks * (deep + 0.5)).applyMatrix4(place).toArray();
      const room = roomAt(plan, ahead, aside, storey);
      if (room) archCorners(it, { width, height }, looks * deep, looks, room.walls, y - plan.storeys[room.storey]);
    }
    it.wear("slabs", "#b0a8a8").sheet([-width / 2, 0.012, deep], [1, 0, 0], [0, 0, -1], width, deep * 2);
  });
  const chance = dice(Math.round(x * 10), Math.round(z * 10), storey);
  if (chance < 0.5) return;
  const side = chance < 0.75 ? -1 : 1;
  mesh.within(place, () =>
    mesh.within(placed([-width / 2, 0, side * (deep + 0.05)], [0, side * (78 + chance * 14), 0]), (it) =>
      doorLeaf(it, width * 0.94, height * 0.72),
    ),
  );
}
