import { expect, test, vi } from "vitest";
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
    // It stays for a moment for who runs past.
    await ticks.stepMs(500);
    return hud.isShown("showHideBtn");
  };
  expect([await canHideAt(1.2, 0.2), await canHideAt(-1.2, 0.5), await canHideAt(0, 1.8)]).toEqual([true, true, true]);
  expect([await canHideAt(1.6, 0.2), await canHideAt(0, 2.3)]).toEqual([false, false]);
  const [catcher] = match.bossMonsterEntities;
  catcher.isPause = false;
  vi.spyOn(catcher.hatredSystem, "_update").mockReturnValue();
  catcher.hatredSystem.target = match.roleEntity;
  expect(await canHideAt(0, 2.3), "who flees").toBe(true);
  started.end();
});

test("at a crystal beside a place to hide one works, and hides from a hunter", async () => {
  const started = await startMatch();
  const { match, hud } = started;
  await beginAlone(started);
  const { roleEntity, machines, hidePoints, bossMonsterEntities: [catcher] } = match;
  const machine = machines.find(({ ismachine }) => ismachine)!;
  const { camera, checkPos } = hidePoints[0];
  const place = checkPos.clone().addScaledVector(camera.transform.forward, 1.5);
  machine.checkPos.copy(place);
  roleEntity.transform.position = place;
  const buttons = async () => {
    await ticks.step();
    return [hud.isShown("showInstallBtn"), hud.isShown("showHideBtn")];
  };
  expect(await buttons()).toEqual([true, false]);
  catcher.isPause = false;
  // It would forget whom it doesn't see.
  vi.spyOn(catcher.hatredSystem, "_update").mockReturnValue();
  catcher.hatredSystem.target = roleEntity;
  catcher.transform.position = place.clone().add({ x: 20, y: 0, z: 0 });
  expect(await buttons(), "it searches elsewhere").toEqual([true, false]);
  catcher.transform.position = place.clone().add({ x: 12, y: 0, z: 0 });
  expect(await buttons()).toEqual([false, true]);
  started.end();
});

test("who has sneaked to a crystal gets no stick there when a hunter comes", async () => {
  const started = await startMatch();
  const { match, hud } = started;
  await beginAlone(started);
  const { roleEntity, bossMonsterEntities: [catcher] } = match;
  match.keyBoardInput.click_SneakBtn = roleEntity.stateSystem.isControlMachine = true;
  match.gameViewMgr.showRocker(false);
  catcher.isPause = false;
  vi.spyOn(catcher.hatredSystem, "_update").mockReturnValue();
  catcher.hatredSystem.target = roleEntity;
  await ticks.stepMs(600);
  expect(hud.isShown("showRocker")).toBe(false);
  started.end();
});
