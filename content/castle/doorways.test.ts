/*
 * Builds each piece of furniture that has no collider size by itself and looks for vertices in or
 * right beside a doorway. Vertices are moved into the frame of the door, where x runs along the
 * wall, y up and z through the opening, so plain limits suffice.
 */
import { Vector3 } from "three";
import { expect, it } from "vitest";
import { doorPlace } from "./doorPlace.ts";
import { pieceOf } from "./furniture/furniture.ts";
import { readPlan } from "./Plan.ts";
import { DOOR_HEIGHT, THIN_WIDTH } from "./Solids.ts";
import { Zone } from "./Zone.ts";

it("nothing hangs over a doorway or on the wall beside it, which thins out", async () => {
  const plan = await readPlan();
  const over = plan.furniture.flatMap(({ kind, storey, at: [x, z], turn, above }) => {
    if (pieceOf(kind).size) return [];
    const zone = new Zone("");
    zone.furnish(kind, [x, above, z], turn);
    const corners = [zone.mesh, zone.marks].flatMap(({ positions }) => Array.from({ length: positions.length / 3 }, (_, i) => new Vector3().fromArray(positions, i * 3)));
    const hangsAt = (door: (typeof plan.doors)[number]): boolean => {
      // The piece is built without the height of its storey, so the door has to be at height 0
      // too.
      const inverse = doorPlace({ ...plan, storeys: [0, 0] }, door).invert();
      return corners.some((corner) => {
        const { x: along, y, z: away } = corner.clone().applyMatrix4(inverse);
        return Math.abs(along) < door.width / 2 + THIN_WIDTH && Math.abs(away) < plan.wallThickness / 2 + 0.05 && y > 0.1 && y < DOOR_HEIGHT;
      });
    };
    // Heights are relative to the floor, so only doors of the same storey may be compared.
    return plan.doors.some((door) => door.storey === storey && hangsAt(door)) ? [`${kind} ${x} ${z} ${storey}`] : [];
  });
  expect(over).toEqual([]);
});
