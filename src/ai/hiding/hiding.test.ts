import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { addHiders } from "../../../tests/ai/addHiders.ts";
import { findWays } from "../../../tests/ai/findWays.ts";
import { matchOf } from "../../../tests/ai/matchOf.ts";
import { openRoom } from "../../../tests/ai/openRoom.ts";
import { think } from "../../../tests/ai/think.ts";
import { CfgPath } from "../../core/CfgPath.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import { sounds } from "../../engine/device/sounds.ts";
import { Camera3D } from "../../engine/space/Camera3D.ts";
import { Node3D } from "../../engine/space/Node3D.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { ticks } from "../../engine/time/ticks.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { HidePointObject } from "../../framework/match/HidePointObject.ts";
import { PatternType } from "../../framework/match/PatternType.ts";
import { SlotState, TargetSlotState } from "../../framework/records/TargetSlotState.ts";
import { BTPrioritySelector } from "../../framework/tree/BTPrioritySelector.ts";
import { BTSequence } from "../../framework/tree/BTSequence.ts";
import { ExHidePointCondition } from "../conditions/ExHidePointCondition.ts";
import { HuntedHiderCondition } from "../conditions/HuntedHiderCondition.ts";
import { ReleaseHidePointCondition } from "../conditions/ReleaseHidePointCondition.ts";
import { RememberedHidePointCondition } from "../conditions/RememberedHidePointCondition.ts";
import { WalkToHidePointCondition } from "../conditions/WalkToHidePointCondition.ts";
import { ArriveHidePointAction } from "./ArriveHidePointAction.ts";
import { ExHideStayAction } from "./ExHideStayAction.ts";
import { MoveToHidePointAction } from "./MoveToHidePointAction.ts";
import { PlayHideInAction } from "./PlayHideInAction.ts";
import { ReleaseHidePointAction } from "./ReleaseHidePointAction.ts";
import { StayHiddenAction } from "./StayHiddenAction.ts";

/** A hide point that faces -z. */
function hidePointAt(x: number, z: number, _index: number): HidePointObject {
  const sp = new Node3D("cupboard");
  sp.transform.position = new Vector3(x, 0, z);
  const wait = () => matchTimer.wait(500, "cupboard");
  const cfg = ConfigMgr.instance.getMap(CfgPath.actionHide)![1];
  const parts = { sp, camera: new Camera3D(), enterPointCfg: { position: [x, 1, z] } };
  return {
    ...parts,
    checkPos: sp.transform.position,
    _index,
    cfg,
    playInAni: wait,
    playOutAni: wait,
  } as unknown as HidePointObject;
}

function hideTree(): BTPrioritySelector {
  const root = new BTPrioritySelector();
  root.addChild(new ExHideStayAction(new ExHidePointCondition()));
  const goIn = new BTSequence(new RememberedHidePointCondition());
  goIn.addChild(new PlayHideInAction());
  goIn.addChild(new ArriveHidePointAction());
  root.addChild(goIn);
  const flee = new BTPrioritySelector(new HuntedHiderCondition());
  flee.addChild(new ReleaseHidePointAction(new ReleaseHidePointCondition()));
  flee.addChild(new MoveToHidePointAction(new WalkToHidePointCondition()));
  root.addChild(flee);
  return root;
}

let hider: GameEntity;
let catcher: GameEntity;
let pattern: PatternType;

function live(entity: GameEntity): void {
  matchTimer.frameLoop(1, entity, () => entity.mind.update());
}

/** Waits until the condition is true, and returns the time in ms. It fails after 20 s. */
async function timeUntil(holds: () => boolean): Promise<number> {
  const start = matchTimer.now;
  while (!holds()) {
    if (matchTimer.now - start > 20_000) throw new Error("never");
    await ticks.step();
  }
  return matchTimer.now - start;
}

beforeAll(openRoom);
beforeEach(() => {
  pattern = PatternType.Normal;
  const states = [hidePointAt(3, 0, 0), hidePointAt(0, 8, 1)].map((point, i) =>
    Object.assign(new TargetSlotState(point), { _index: i }),
  );
  const match = matchOf({ hidePointMStates: states, isPattern: (kind: PatternType) => kind === pattern });
  [hider, catcher] = addHiders(2, match);
  Object.assign(match.gameMgr.monsterCampEntities, [catcher]);
  Object.assign(match.gameMgr.bossMonsterEntities, [catcher]);
  catcher.transform.position = new Vector3(-6, 0, -6);
  hider.attrSystem.canEscape = true;
  hider.memorySystem.initHidePointMState(states);
  think(hider, hideTree());
  return findWays(() => [hider, catcher]);
});

test("a hunted hider runs to its hide point, enters, waits until it is safe, and leaves it free", async () => {
  const [state] = hider.match.gameMgr.hidePointMStates;
  catcher.hatredSystem.target = hider;
  live(hider);
  await timeUntil(() => hider.mind.database.getDataByName("ArriveAtTargetHidePoint") === true);
  expect(hider.transform.position.x).toBeCloseTo(3, 1);
  expect(state.aimedByEntities).toEqual([0]);
  const vanishing = await timeUntil(() => !hider.model.active);
  expect(vanishing).toBeGreaterThan(550);
  expect(vanishing).toBeLessThan(700);
  await ticks.stepMs(5000);
  expect(hider.stateSystem.isHide && !hider.inScene).toBe(true);

  catcher.hatredSystem.target = undefined;
  await ticks.step();
  expect(hider.model.active).toBe(false);
  const stay = await timeUntil(() => hider.model.active);
  expect(stay).toBeGreaterThan(2600);
  expect(stay).toBeLessThan(2850);
  await timeUntil(() => !hider.stateSystem.isHide);
  expect([state.isUsed(), state.aimedByEntities, hider.inScene, hider.checkOb]).toEqual([false, [], true, true]);
  await ticks.stepMs(3000);
  expect(hider.mind.database.getDataByName("TargetHidePoint")).toBe(null);
});

test("a hider that is interrupted at the door leaves the hide point free", async () => {
  const [state] = hider.match.gameMgr.hidePointMStates;
  catcher.hatredSystem.target = hider;
  live(hider);
  await timeUntil(() => state.isUsed());
  hider.mind.reset();
  expect(state.isUsed()).toBe(false);
});

test("a hider whose hide point is taken chooses another one", async () => {
  catcher.hatredSystem.target = hider;
  live(hider);
  await ticks.stepMs(200);
  const { memorySystem, match } = hider;
  memorySystem.selfHidePointMState[0].state = SlotState.SomeOneControl;
  match.gameMgr.hidePointMStates[0].addUsedBy(7);
  await timeUntil(() => !hider.model.active);
  expect(hider.transform.position.z).toBeCloseTo(8, 1);
  expect(match.gameMgr.hidePointMStates[0].aimedByEntities).toEqual([]);
});

test("a hider that comes out and meets a hunter runs to another hide point", async () => {
  catcher.hatredSystem.target = hider;
  live(hider);
  await timeUntil(() => hider.stateSystem.isHide);
  catcher.hatredSystem.target = undefined;
  await timeUntil(() => hider.model.active && !hider.stateSystem.isHide);
  catcher.transform.position = new Vector3(3, 0, -2);
  catcher.hatredSystem.target = hider;
  await timeUntil(() => hider.stateSystem.isHide);
  expect(hider.transform.position.z).toBeCloseTo(8, 1);
});

test("hiders stay inside while the player's catcher stands before the door, until their air is used up", async () => {
  pattern = PatternType.CatcherIII;
  catcher.isMainRole = true;
  catcher.hatredSystem.target = hider;
  live(hider);
  await timeUntil(() => !hider.model.active);
  catcher.hatredSystem.target = undefined;
  catcher.transform.position = new Vector3(3, 0, -6);
  await ticks.stepMs(8000);
  expect(hider.model.active).toBe(false);
  catcher.transform.position = new Vector3(9, 0, -1);
  expect(await timeUntil(() => hider.model.active)).toBeLessThan(2850);

  await timeUntil(() => !hider.model.active);
  catcher.transform.position = new Vector3(3, 0, -6);
  expect(await timeUntil(() => hider.model.active)).toBeGreaterThan(hider.roleData.role.breathHoldTime * 1000 - 200);
});

test("the player's hider is visible until the camera is in the hide point; its breath lasts longer during a film", async () => {
  const calls: string[] = [];
  hider.match = matchOf({ isPattern: () => false }, {}, calls);
  hider.isMainRole = true;
  think(hider, new StayHiddenAction()).database.setData("TargetHidePoint", hidePointAt(0, 0, 0));
  live(hider);
  await ticks.stepMs(100);
  expect(hider.model.active).toBe(true);
  await ticks.stepMs(3000);
  expect(hider.model.active).toBe(false);
  const warnings = () => calls.filter((call) => call.startsWith("showTip true")).length;
  const before = warnings();
  hider.setPause(true);
  await ticks.stepMs(60_000);
  hider.setPause(false);
  await ticks.stepMs(500);
  expect(warnings()).toBe(before);
  await ticks.stepMs(14_000);
  expect(warnings()).toBeGreaterThan(before);
  hider.mind.reset();
});

test("the player's breath ends after three warnings; then the hider comes out, and the screen is as before", async () => {
  const calls: string[] = [];
  hider.match = matchOf({ isPattern: () => false }, {}, calls);
  hider.isMainRole = true;
  think(hider, new StayHiddenAction()).database.setData("TargetHidePoint", hidePointAt(0, 0, 0));
  const out = vi.fn();
  GlobalEvents.instance.on(EventName.TIME_OFF_BYHIDE, hider, out);
  const start = matchTimer.now;
  const times = new Map<string, number>();
  live(hider);
  for (let i = 0; i < 14.2 * 60; i++) {
    await ticks.step();
    for (const call of calls.splice(0)) times.set(call, Math.round((matchTimer.now - start) / 1000));
    if (out.mock.calls.length === 1) times.set("out", Math.round((matchTimer.now - start) / 1000));
  }
  const texts = ConfigMgr.instance.getHidePunishmentCfg();
  expect([1, 2, 3].map((i) => times.get(`showTip true ${texts[`hintText_${i as 1 | 2 | 3}`].value}`))).toEqual([
    2, 7, 12,
  ]);
  expect([times.get("showRedScreenEffect true"), times.get("out")]).toEqual([7, 14]);
  expect(hider.match.player.dailyHideTimes).toBe(1);
  // The panting replaces the quiet breathing.
  expect(sounds.playing).toEqual([expect.stringContaining("whoop")]);

  hider.mind.reset();
  expect(sounds.playing).toEqual([]);
  expect(calls).toContain("showRedScreenEffect false");
  expect(hider.mind.database.getDataByName("DangerousStateVisible")).toBe(null);
  GlobalEvents.instance.off(EventName.TIME_OFF_BYHIDE, hider, out);
});
