import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { addHiders } from "../../../tests/ai/addHiders.ts";
import { matchOf } from "../../../tests/ai/matchOf.ts";
import { openRoom } from "../../../tests/ai/openRoom.ts";
import { think } from "../../../tests/ai/think.ts";
import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { ticks } from "../../engine/time/ticks.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { PlayerBehaviorMsg } from "../../framework/records/PlayerBehaviorMsg.ts";
import { TargetSlotState } from "../../framework/records/TargetSlotState.ts";
import { MoveToRescueAction } from "./MoveToRescueAction.ts";
import { RescueAction } from "./RescueAction.ts";

let hiders: GameEntity[];
let patient: GameEntity;

function rescue(helper: GameEntity): void {
  think(helper, new RescueAction()).database.setData("TreatTarget", patient);
  matchTimer.frameLoop(1, helper, () => helper.mind.database.getDataByName("TreatTarget") && helper.mind.update());
}

beforeAll(openRoom);
beforeEach(() => {
  const roleMStates: TargetSlotState<GameEntity>[] = [];
  const showEffectForTime = () => Promise.resolve();
  hiders = addHiders(3, matchOf({ roleMStates, isPattern: () => true }, { showEffectForTime }));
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
  expect([patient.stateSystem.isBeTreat, patient.attrSystem.healthPoint, hiders[0].gameInfo.rescueNum]).toEqual([
    true,
    0,
    0,
  ]);
  await ticks.stepMs(200);
  GlobalEvents.instance.off(EventName.UpdatePlayerBehaviorMsg, texts, read);
  expect([texts[0], texts[25], texts.at(-2)]).toEqual(["0.0/4秒", "2.5/4秒", "4.0/4秒"]);
  expect(patient.attrSystem.healthPoint / patient.roleData.MaxHP).toBeCloseTo(0.3, 2);
  expect([patient.stateSystem.isBeTreat, hiders[0].gameInfo.rescueNum]).toEqual([false, 1]);
});

test("a hider that a card has put to sleep gets its health back", async () => {
  patient.stateSystem.rescueHp = 700;
  rescue(hiders[0]);
  await ticks.stepMs(4100);
  expect(patient.attrSystem.healthPoint).toBe(700);
  patient.attrSystem.setHp(0);
  rescue(hiders[1]);
  await ticks.stepMs(4100);
  expect(patient.attrSystem.healthPoint, "but not after the next blow").toBeLessThan(700);
});

test("a fallen hider doesn't wait for a helper that leaves the rescue to another one", () => {
  const { aimedByEntities } = patient.match.gameMgr.roleMStates[2];
  aimedByEntities.push(1);
  patient.stateSystem.isBeTreat = true;
  const { database } = think(hiders[1], new MoveToRescueAction());
  database.setData("TreatTarget", patient);
  hiders[1].mind.update();
  expect(aimedByEntities).toEqual([]);
});

test("only the player's rescues count for the daily tasks", async () => {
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

test("if one of two helpers leaves, the patient stays protected, and the rescue doesn't count for it", async () => {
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

test.each(["isDead", "isClear"] as const)("a hider that is out of the match can't be rescued: %s", async (flag) => {
  const raise = vi.spyOn(patient.attrSystem, "setHpByRatio");
  rescue(hiders[0]);
  await ticks.stepMs(2000);
  patient.stateSystem[flag] = true;
  await ticks.stepMs(3000);
  rescue(hiders[1]);
  await ticks.stepMs(5000);
  expect(raise).not.toHaveBeenCalled();
});
