import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { addHiders } from "../../../tests/ai/addHiders.ts";
import { findWays } from "../../../tests/ai/findWays.ts";
import { matchOf } from "../../../tests/ai/matchOf.ts";
import { openRoom } from "../../../tests/ai/openRoom.ts";
import { think } from "../../../tests/ai/think.ts";
import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { ticks } from "../../engine/time/ticks.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { PatternType } from "../../framework/match/PatternType.ts";
import type { PlayerBehaviorMsg } from "../../framework/records/PlayerBehaviorMsg.ts";
import { TargetSlotState } from "../../framework/records/TargetSlotState.ts";
import { MoveToRescueAction } from "./MoveToRescueAction.ts";
import { RescueAction } from "./RescueAction.ts";

let hiders: GameEntity[];
let patient: GameEntity;
let pattern: PatternType;

function rescue(helper: GameEntity): void {
  think(helper, new RescueAction()).database.setData("TreatTarget", patient);
  matchTimer.frameLoop(1, helper, () => helper.mind.database.getDataByName("TreatTarget") && helper.mind.update());
}

beforeAll(openRoom);
beforeEach(() => {
  const roleMStates: TargetSlotState<GameEntity>[] = [];
  const showEffectForTime = () => Promise.resolve();
  pattern = PatternType.Normal;
  hiders = addHiders(3, matchOf({ roleMStates, isPattern: (kind: PatternType) => kind === pattern }, { showEffectForTime }));
  roleMStates.push(...hiders.map((hider) => new TargetSlotState(hider)));
  patient = hiders[2];
  patient.transform.position = new Vector3(0.5, 0, 0);
  patient.attrSystem.setHp(0);
  return () => {
    for (const hider of hiders) hider.destroy();
    expect(matchTimer.pending).toBe(0);
  };
});

test("a rescue counts to four seconds, and then gives a share of the health back", async () => {
  const texts: string[] = [];
  const read = ({ desc2 }: PlayerBehaviorMsg) => texts.push(desc2);
  GlobalEvents.instance.on(EventName.UpdatePlayerBehaviorMsg, texts, read);
  rescue(hiders[0]);
  await ticks.stepMs(3900);
  expect([patient.stateSystem.isBeTreat, patient.attrSystem.healthPoint, hiders[0].gameInfo.rescueNum]).toEqual([true, 0, 0]);
  await ticks.stepMs(200);
  GlobalEvents.instance.off(EventName.UpdatePlayerBehaviorMsg, texts, read);
  expect([texts[0], texts[25], texts.at(-2)]).toEqual(["0.0/4秒", "2.5/4秒", "4.0/4秒"]);
  expect(patient.attrSystem.healthPoint / patient.roleData.MaxHP).toBeCloseTo(0.3, 2);
  expect([patient.stateSystem.isBeTreat, hiders[0].gameInfo.rescueNum]).toEqual([false, 1]);
});

test("before the player's catcher it takes a moment, and both run", async () => {
  pattern = PatternType.CatcherIII;
  rescue(hiders[0]);
  await ticks.stepMs(1600);
  expect(patient.attrSystem.healthPoint).toBeGreaterThan(0);
  expect([hiders[0], patient].map(({ attrSystem }) => attrSystem.speedPer > 0)).toEqual([true, true]);
  // Until they have caught their breath.
  await ticks.stepMs(11_000);
});

test("whom a card has put to sleep is woken as healthy as before", async () => {
  patient.stateSystem.rescueHp = 700;
  rescue(hiders[0]);
  await ticks.stepMs(4100);
  expect(patient.attrSystem.healthPoint).toBe(700);
  patient.attrSystem.setHp(0);
  rescue(hiders[1]);
  await ticks.stepMs(4100);
  expect(patient.attrSystem.healthPoint, "but not after the next blow").toBeLessThan(700);
});

test("a player gets up with half the health at the least, and bears one more blow", async () => {
  patient.isMainRole = true;
  rescue(hiders[0]);
  await ticks.stepMs(4100);
  expect(patient.attrSystem.healthPoint / patient.roleData.MaxHP).toBeCloseTo(0.5, 2);
  await ticks.stepMs(4000);
});

test("nobody goes on hoping for a helper who leaves the rescue to another one", () => {
  const { aimedByEntities } = patient.match.gameMgr.roleMStates[2];
  aimedByEntities.push(1);
  patient.stateSystem.isBeTreat = true;
  const { database } = think(hiders[1], new MoveToRescueAction());
  database.setData("TreatTarget", patient);
  hiders[1].mind.update();
  expect(aimedByEntities).toEqual([]);
});

test("a friend waits before the player's catcher for a moment only, and runs in", async () => {
  const { gameMgr } = patient.match;
  const hunter = hiders[1];
  hunter.isMainRole = true;
  hunter.transform.position = new Vector3(2, 0, 0);
  gameMgr.bossMonsterEntities.push(hunter);
  hiders[0].transform.position = new Vector3(12, 0, 0);
  think(hiders[0], new MoveToRescueAction()).database.setData("TreatTarget", patient);
  matchTimer.frameLoop(1, hiders[0], () => hiders[0].mind.update());
  const stop = findWays(() => hiders);
  const metres = () => hiders[0].transform.position.distanceTo(patient.transform.position);
  const near: number[] = [];
  for (let i = 0; i < 6; i++) {
    await ticks.stepMs(700);
    near.push(metres());
  }
  expect(near.filter((distance) => distance > 7.5 && distance < 8.1).length).toBeGreaterThan(0);
  expect(near.at(-1)).toBeLessThan(1.5);
  // Until it has caught its breath.
  await ticks.stepMs(11_000);
  stop();
});

test("the player's rescues count for the tasks of the day, those of others don't", async () => {
  const { player } = patient.match;
  player.dailyRescueTimes = 0;
  for (const isMainRole of [false, true]) {
    hiders[0].isMainRole = isMainRole;
    patient.attrSystem.setHp(0);
    rescue(hiders[0]);
    await ticks.stepMs(4100);
    expect(player.dailyRescueTimes).toBe(Number(isMainRole));
  }
});

test("one of two helpers who leaves doesn't take the protection along, and hasn't rescued anybody", async () => {
  rescue(hiders[0]);
  rescue(hiders[1]);
  await ticks.stepMs(3000);
  hiders[0].mind.reset();
  expect(patient.stateSystem.isBeTreat).toBe(true);
  hiders[1].mind.reset();
  expect(patient.stateSystem.isBeTreat).toBe(false);
  await ticks.stepMs(3000);
  expect([patient.attrSystem.healthPoint, hiders[0].gameInfo.rescueNum]).toEqual([0, 0]);
});

test.each(["isDead", "isClear"] as const)("nobody is rescued once it is out of the match: %s", async (flag) => {
  const raise = vi.spyOn(patient.attrSystem, "setHpByRatio");
  rescue(hiders[0]);
  await ticks.stepMs(2000);
  patient.stateSystem[flag] = true;
  await ticks.stepMs(3000);
  rescue(hiders[1]);
  await ticks.stepMs(5000);
  expect(raise).not.toHaveBeenCalled();
});
