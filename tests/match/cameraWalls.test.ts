import { expect, test } from "vitest";
import { DrawnCastle } from "../../dev/camera/DrawnCastle.ts";
import { openTablesFromDisk } from "../../dev/openTablesFromDisk.ts";
import { startMatch } from "../../dev/startMatch.ts";
import { ConfigMgr } from "../../src/core/ConfigMgr.ts";
import { RayHit } from "../../src/engine/space/RayHit.ts";
import { Vector3 } from "../../src/engine/space/Vector3.ts";
import { CollisionGroups } from "../../src/framework/rays/CollisionGroups.ts";
import { NavMgr } from "../../src/framework/navigation/NavMgr.ts";

const { AllWall, CameraStop, CameraWall1 } = CollisionGroups;
/** Metres: heads that are looked at, how far a camera would like to be, and what it keeps from walls, for their trims. */
const [HEAD, LENGTH, TRIM] = [1.5, 3.2, 0.2];
const TURNS = 24;

/** Where those walk who go round the castle: close to door frames, pillars and stairs. */
function cornersOfWays(): Vector3[] {
  const tables = ConfigMgr.instance;
  const places = tables.getSceneInfoCfgByKey("5_PatrolPointBoss_1");
  const stops = Object.values(places).flat().map(({ position }) => new Vector3(...position));
  return stops.slice(1).flatMap((stop, i) => {
    const way = NavMgr.instance.findPath(stops[i], stop);
    const corners = way.pathPoints.map(({ x, y, z }) => new Vector3(x, y, z));
    way.recover();
    return corners;
  });
}

test("whatever carries the castle stops a camera that would lose sight of somebody behind it", async () => {
  await openTablesFromDisk();
  const { match, end } = await startMatch();
  const drawn = new DrawnCastle(match);
  const hit = new RayHit();
  const hidden: string[] = [];
  let looks = 0;
  for (const { x, y, z } of cornersOfWays()) {
    const head = new Vector3(x, y + HEAD, z);
    for (let turn = 0; turn < TURNS; turn++) {
      const way = new Vector3(Math.sin((turn / TURNS) * Math.PI * 2), 0.25, Math.cos((turn / TURNS) * Math.PI * 2)).setLength(LENGTH);
      const isStopped = match.mapMgr.scene3d.physics.rayCast(head, way, LENGTH, AllWall, CameraWall1 | CameraStop, hit);
      const free = (isStopped ? head.distanceTo(hit.point) : LENGTH) - TRIM;
      looks++;
      if (free > 0 && drawn.isWallBetween(head, head.clone().addScaledVector(way, free / LENGTH))) hidden.push(head.toArray().join(" "));
    }
  }
  end();
  expect(looks).toBeGreaterThan(1000);
  // Looks that graze the stones of a door frame are the rest.
  expect(hidden.length / looks).toBeLessThan(0.01);
});
