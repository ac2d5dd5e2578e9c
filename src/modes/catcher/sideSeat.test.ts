import { expect, test } from "vitest";
import { startMatch } from "../../../dev/startMatch.ts";
import { readFilesFromDisk } from "../../engine/node/readFilesFromDisk.ts";
import { fixedVector } from "../../engine/space/fixedVector.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { CollisionGroups } from "../../framework/rays/CollisionGroups.ts";
import { wallHit } from "../../world/camera/wallHit.ts";
import { sideSeat } from "./sideSeat.ts";

const UP = fixedVector(0, 1, 0);

test("beside doors and corners a hunt's last picture looks from the room of both, not past the edge of a wall", async () => {
  readFilesFromDisk();
  const { end } = await startMatch();
  const hidden = [[-11, 41.8, -10.9, 43], [21.3, 22.8, 21.2, 21.1], [21.5, 45.4, 20.4, 46.5], [-32.6, 33.3, -30.6, 32.5], [-3.1, 31.7, -4.1, 32]].map(([x, z, toX, toZ]) => {
    const { place, lookAt } = sideSeat(new Vector3(x, 0, z), new Vector3(toX, 0, toZ), [])!;
    const way = lookAt.clone().sub(place).setY(0);
    return [-45, -35, -25, 25, 35, 45].filter((turn) => wallHit(place, way.clone().applyAxisAngle(UP, (turn * Math.PI) / 180), way.length() * 0.7, CollisionGroups.CameraWall1).succeeded).length;
  });
  end();
  expect(Math.max(...hidden)).toBeLessThan(2);
});
