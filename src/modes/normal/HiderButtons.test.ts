import { expect, test } from "vitest";
import { startMatch } from "../../../dev/startMatch.ts";
import { beginAlone } from "../../../tests/match/beginAlone.ts";
import { readFilesFromDisk } from "../../engine/node/readFilesFromDisk.ts";
import { ticks } from "../../engine/time/ticks.ts";

test("a hider beside a hide point and a machine gets the button for hiding", async () => {
  readFilesFromDisk();
  const started = await startMatch();
  const { match, hud } = started;
  await beginAlone(started);
  const {
    roleEntity,
    machines,
    hidePoints: [{ checkPos, camera }],
  } = match;
  machines.find(({ ismachine }) => ismachine)!.checkPos.copy(checkPos);
  const buttonsAt = async (before: number) => {
    roleEntity.transform.position = checkPos.clone().addScaledVector(camera.transform.forward, before);
    await ticks.step();
    return [hud.isShown("showHideBtn"), hud.isShown("showInstallBtn")];
  };
  expect([await buttonsAt(0.8), await buttonsAt(1), await buttonsAt(2.1)]).toEqual([
    [true, false],
    [false, true],
    [false, false],
  ]);
  started.end();
});
