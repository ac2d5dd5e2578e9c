import { expect, test } from "vitest";
import { DrawnCastle } from "../../dev/camera/DrawnCastle.ts";
import { openTablesFromDisk } from "../../dev/openTablesFromDisk.ts";
import { startMatch } from "../../dev/startMatch.ts";
import { Vector3 } from "../../src/engine/space/Vector3.ts";
import { NavMgr } from "../../src/framework/navigation/NavMgr.ts";
import { freeWay } from "../../src/world/camera/freeWay.ts";
import { pointsOnFloor } from "../framework/pointsOnFloor.ts";

/** Metres from the floor to a character's head. */
const HEAD_HEIGHT = 1.5;
/** Metres from the head to the camera if nothing is in the way. */
const CAMERA_DISTANCE = 3.2;
/** Number of tested directions around each point. */
const DIRECTIONS = 24;

await openTablesFromDisk();

test("walls that never become see-through stop the camera, also piers and window sills", async () => {
  const { match, end } = await startMatch();
  const drawn = new DrawnCastle(match);
  const hidden: string[] = [];
  const { patrol, curZoneKey } = NavMgr.instance;
  for (const { x, y, z } of pointsOnFloor(patrol!.zones.get(curZoneKey)!, 2000)) {
    const head = new Vector3(x, y + HEAD_HEIGHT, z);
    for (let turn = 0; turn < DIRECTIONS; turn++) {
      const way = new Vector3(
        Math.sin((turn / DIRECTIONS) * Math.PI * 2),
        0.25,
        Math.cos((turn / DIRECTIONS) * Math.PI * 2),
      ).setLength(CAMERA_DISTANCE);
      const free = freeWay(head, way);
      if (drawn.isWallBetween(head, head.clone().addScaledVector(way, free / CAMERA_DISTANCE)))
        hidden.push(head.toArray().join(" "));
    }
  }
  end();
  expect(hidden).toEqual([]);
});
