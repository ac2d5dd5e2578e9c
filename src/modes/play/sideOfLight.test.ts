/*
 * Checks `sideOfLight` with the real camera of a started match but a made-up vein, which has just
 * the two fields that the function reads. The light runs straight from the player's feet, once
 * along the view and once against it.
 */
import { expect, test } from "vitest";
import { startMatch } from "../../../dev/startMatch.ts";
import { beginAlone } from "../../../tests/match/beginAlone.ts";
import { readFilesFromDisk } from "../../engine/node/readFilesFromDisk.ts";
import { fixedVector } from "../../engine/space/fixedVector.ts";
import { ticks } from "../../engine/time/ticks.ts";
import type { LeadingVein } from "../../world/veins/LeadingVein.ts";
import { sideOfLight } from "./sideOfLight.ts";

const UP = fixedVector(0, 1, 0);

test("light that begins at the player's feet is seen only where it runs on into the picture", async () => {
  readFilesFromDisk();
  const started = await startMatch();
  await beginAlone(started);
  await ticks.stepMs(500);
  const { match } = started;
  const side = (degrees: number) => {
    const way = match.mapMgr.cameraScript.viewWay.applyAxisAngle(UP, (degrees * Math.PI) / 180);
    // Eight points, 0.3 m to 2.4 m away. The first three are skipped as lying at his feet, and of
    // the other five at least three must be in the picture.
    const ahead = Array.from({ length: 8 }, (_, i) => match.roleEntity.transform.position.addScaledVector(way, (i + 1) * 0.3));
    return sideOfLight(match, { shown: ahead[7], ahead } as unknown as LeadingVein);
  };
  expect([side(0), side(180)]).toEqual([undefined, "身后"]);
  started.end();
});
