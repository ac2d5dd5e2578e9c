import { expect, test } from "vitest";
import { DrawnCastle } from "../../dev/camera/DrawnCastle.ts";
import { openTablesFromDisk } from "../../dev/openTablesFromDisk.ts";
import { startMatch } from "../../dev/startMatch.ts";
import { Vector3 } from "../../src/engine/space/Vector3.ts";
import { NavMgr } from "../../src/framework/navigation/NavMgr.ts";
import { freeWay } from "../../src/world/camera/freeWay.ts";
import { pointsOnFloor } from "../framework/pointsOnFloor.ts";

/** Metres: heads that are looked at, and how far a camera would like to be. */
const [HEAD, LENGTH] = [1.5, 3.2];
const TURNS = 24;

await openTablesFromDisk();

test("whatever stays whole before a camera also stops it, piers and window sills too", async () => {
  const { match, end } = await startMatch();
  const drawn = new DrawnCastle(match);
  const hidden: string[] = [];
  const { patrol, curZoneKey } = NavMgr.instance;
  for (const { x, y, z } of pointsOnFloor(patrol!.zones.get(curZoneKey)!, 2000)) {
    const head = new Vector3(x, y + HEAD, z);
    for (let turn = 0; turn < TURNS; turn++) {
      const way = new Vector3(
        Math.sin((turn / TURNS) * Math.PI * 2),
        0.25,
        Math.cos((turn / TURNS) * Math.PI * 2),
      ).setLength(LENGTH);
      const free = freeWay(head, way);
      if (drawn.isWallBetween(head, head.clone().addScaledVector(way, free / LENGTH)))
        hidden.push(head.toArray().join(" "));
    }
  }
  end();
  expect(hidden).toEqual([]);
});
