import { expect, test, vi } from "vitest";
import { startMatch } from "../../../dev/startMatch.ts";
import { beginAlone } from "../../../tests/match/beginAlone.ts";
import { setHidden } from "../../ai/hiding/setHidden.ts";
import { SoundMgr } from "../../core/SoundMgr.ts";
import { readFilesFromDisk } from "../../engine/node/readFilesFromDisk.ts";
import { fixedVector } from "../../engine/space/fixedVector.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { ticks } from "../../engine/time/ticks.ts";
import { PatternType } from "../../framework/match/PatternType.ts";
import { hidePointAhead } from "../../systems/hidePointAhead.ts";
import { PlayerOrders } from "../play/PlayerOrders.ts";

const BEFORE = fixedVector(0, 0, -1.6);
const AWAY = fixedVector(36, 0, 4);

test("a hunter before a wardrobe sees and hears whether somebody sits in it, and drives out who does", async () => {
  readFilesFromDisk();
  const started = await startMatch({ pattern: PatternType.CatcherIII });
  const { match, hud, end } = started;
  const { roleEntity: player, hidePoints: [hidePoint], hidePointMStates: [state], hiderEntities } = match;
  await beginAlone(started);
  await ticks.stepMs(1000);
  for (const hider of hiderEntities) {
    hider.setPause(true);
    hider.transform.position = AWAY;
  }
  const seen = vi.spyOn(hidePoint, "showOccupant");
  const heard = vi.spyOn(SoundMgr.instance, "playSoundByName");

  const strike = async () => {
    heard.mockClear();
    player.transform.position = hidePoint.checkPos.clone().add(BEFORE);
    player.transform.rotationEuler = new Vector3();
    new PlayerOrders(player).useSkill(() => player.skillSystem.getAttkSkill());
    await ticks.stepMs(4000);
    return [seen.mock.lastCall, heard.mock.calls.map(([name]) => name), hud.told.get("setTipsLimitTime")];
  };
  expect(await strike()).toEqual([[undefined], expect.arrayContaining(["wardrobeStruck"]), expect.arrayContaining([expect.stringContaining("空的")])]);

  const [hider] = hiderEntities;
  hider.transform.position = hidePoint.checkPos;
  setHidden(hider, true);
  state.addUsedBy(hider._index);
  const { gaspInHidingVoice } = hider.roleData.role;
  const [isSeen, sounds, words] = await strike();
  expect([hider.stateSystem.isDrivenOut, isSeen, sounds, words]).toEqual([
    true,
    [expect.any(Vector3)],
    expect.arrayContaining(["wardrobeStruck", gaspInHidingVoice]),
    expect.arrayContaining([expect.stringContaining("柜子里有人")]),
  ]);
  expect(hider.model.active).toBe(true);
  player.transform.position = AWAY;
  await ticks.step(2);
  expect(hider.model.active).toBe(false);
  player.transform.position = hidePoint.checkPos.clone().add(BEFORE);
  // Whoever climbs out leaves no eyes behind.
  hider.stateSystem.isComingOut = true;
  await ticks.step();
  expect(seen.mock.lastCall).toEqual([undefined]);
  hider.stateSystem.isComingOut = false;
  await ticks.step();

  const isTrue = (words as [boolean, string, number, () => boolean])[3];
  const before = isTrue();
  hider.stateSystem.isHide = false;
  state.removeUsedBy(hider._index);
  hider.transform.position = AWAY;
  await ticks.step(2);
  expect([before, isTrue()]).toEqual([true, false]);
  vi.restoreAllMocks();
  end();
});

test("a blow meets the wardrobe against which its hunter runs meanwhile", async () => {
  readFilesFromDisk();
  const started = await startMatch({ pattern: PatternType.CatcherIII });
  const { match, hud, end } = started;
  const { roleEntity: player, hidePoints, hidePointMStates, hiderEntities: [hider] } = match;
  await beginAlone(started);
  const push = hud.told.get("addRockerControl")![0] as (angle: number, strength: number) => void;
  const run = async (ticksLong: number) => {
    for (let i = 0; i < ticksLong; i++) {
      push(-match.keyBoardInput.cameraRtY, 1);
      await ticks.step();
    }
  };
  for (const { checkPos, _index } of hidePoints.slice(0, 3)) {
    hider.transform.position = checkPos;
    hider.stateSystem.isHide = true;
    hider.stateSystem.isDrivenOut = false;
    hidePointMStates[_index].addUsedBy(hider._index);
    player.transform.position = checkPos.clone().add(BEFORE);
    player.transform.rotationEuler = new Vector3();
    await run(30);
    new PlayerOrders(player).useSkill(() => player.skillSystem.getAttkSkill());
    await run(240);
    expect(hider.stateSystem.isDrivenOut, `wardrobe ${_index}`).toBe(true);
    hidePointMStates[_index].removeUsedBy(hider._index);
  }
  // Wherever he looks.
  const [{ checkPos }] = hidePoints;
  hider.transform.position = checkPos;
  hider.stateSystem.isDrivenOut = false;
  hidePointMStates[0].addUsedBy(hider._index);
  push(0, 0);
  player.transform.position = checkPos.clone().add(BEFORE);
  player.transform.rotationEuler = new Vector3(0, 150, 0);
  new PlayerOrders(player).useSkill(() => player.skillSystem.getAttkSkill());
  await ticks.stepMs(1500);
  expect(hider.stateSystem.isDrivenOut).toBe(true);
  // By the skill that cuts, too.
  await ticks.stepMs(3000);
  hider.stateSystem.isDrivenOut = false;
  player.transform.position = checkPos.clone().add(BEFORE);
  player.transform.rotationEuler = new Vector3();
  new PlayerOrders(player).useSkill(() => player.skillSystem.getGiftSkill());
  await ticks.stepMs(1500);
  expect(hider.stateSystem.isDrivenOut).toBe(true);
  // From its sides, too.
  const [, , free] = hidePoints;
  for (const side of [-1, 1]) {
    player.transform.position = free.checkPos.clone().add(new Vector3(1.6 * side, 0, 0));
    player.transform.rotationEuler = new Vector3(0, -90 * side, 0);
    expect(hidePointAhead(player)).toBe(free);
  }
  end();
});
