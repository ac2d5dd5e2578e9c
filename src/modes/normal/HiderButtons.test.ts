import { expect, test } from "vitest";
import { startMatch } from "../../../dev/startMatch.ts";
import { beginAlone } from "../../../tests/match/beginAlone.ts";
import { readFilesFromDisk } from "../../engine/node/readFilesFromDisk.ts";
import { ticks } from "../../engine/time/ticks.ts";

test("one can climb in from anywhere before a hide point, and from its frame", async () => {
  readFilesFromDisk();
  const started = await startMatch();
  const { match, hud } = started;
  await beginAlone(started);
  const { checkPos, camera } = match.hidePoints[0];
  const { forward, right } = camera.transform;
  const canHideAt = async (aside: number, before: number): Promise<boolean> => {
    match.roleEntity.transform.position = checkPos.clone().addScaledVector(right, aside).addScaledVector(forward, before);
    await ticks.step(2);
    return hud.isShown("showHideBtn");
  };
  expect([await canHideAt(1.2, 0.2), await canHideAt(-1.2, 0.5), await canHideAt(0, 1.8)]).toEqual([true, true, true]);
  expect([await canHideAt(1.6, 0.2), await canHideAt(0, 2.3)]).toEqual([false, false]);
  started.end();
});
