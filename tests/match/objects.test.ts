import { beforeAll, beforeEach, expect, test } from "vitest";
import { type StartedMatch, startMatch } from "../../dev/startMatch.ts";
import { dropProps } from "../../src/ai/props/dropProps.ts";
import { readFilesFromDisk } from "../../src/engine/node/readFilesFromDisk.ts";
import { ticks } from "../../src/engine/time/ticks.ts";
import type { GameEntity } from "../../src/framework/entity/GameEntity.ts";
import type { MachineObject } from "../../src/framework/match/MachineObject.ts";
import { PatternType } from "../../src/framework/match/PatternType.ts";
import { MachineState } from "../../src/framework/match/MachineState.ts";
import { initMachinesEntity } from "../../src/modes/build/initMachinesEntity.ts";
import { giveProp } from "../../src/modes/build/giveProp.ts";
import { packProps } from "../../src/modes/build/packProps.ts";
import type { NormalPattern } from "../../src/modes/normal/NormalPattern.ts";
import { beginAlone } from "./beginAlone.ts";

const POTION = 30101;
const STEALTH = 30102;

let started: StartedMatch;
let player: GameEntity;

beforeAll(readFilesFromDisk);
beforeEach(async () => {
  started = await startMatch();
  player = started.match.roleEntity;
  started.match.stopUpdates();
  return () => started.end();
});

/** P: a perfect press, w: a wrong one; a second between them. Answers how full the machine is after each. */
async function work(machine: MachineObject, presses: string, worker = player): Promise<number[]> {
  machine.byControlEntity = worker;
  const fills: number[] = [];
  for (const press of presses) {
    if (press === "P") machine.perfect();
    else machine.wrong();
    await ticks.stepMs(1000);
    fills.push(machine.waterPro);
  }
  return fills;
}

test("four machines stand in four rooms, 2 or 3 of them below; the others are decoys", () => {
  const { machines, machineMStates } = started.match;
  const real = machines.filter(({ ismachine }) => ismachine);
  expect([real.length, machines.length]).toEqual([4, 26]);
  expect([2, 3]).toContain(real.filter(({ checkPos }) => checkPos.y < 3).length);
  expect(
    machineMStates.every((state, i) => state.entity === machines[i] && state._index === i && machines[i]._index === i),
  ).toBe(true);
});

test("one learns once through which friend a crystal grows dark, and needn't be told of one's own misses", async () => {
  const {
    machines: [machine],
    hiderEntities: [, friend],
    globalMsg,
  } = started.match;
  const told: number[] = [];
  globalMsg.length = 0;
  for (const [worker, presses] of [
    [friend, "w"],
    [player, "Pw"],
    [friend, "w"],
    [friend, "Pw"],
  ] as const) {
    await work(machine, presses, worker);
    told.push(globalMsg.length);
  }
  expect(told).toEqual([0, 0, 1, 1]);
  expect(globalMsg[0].name1).toBe(friend.roleData.getName());
});

test.each([
  ["PPP", [500, 800, 1000], 4, 0],
  ["PwP", [500, 200, 700], 2, 0],
  ["wwPwww", [0, 0, 500, 200, 0, 0], 2, 1],
])("presses %s", async (presses, fills, praised, thrownOff) => {
  started.match.player.isnoviciate = false;
  let throws = 0;
  player.knockAway = () => throws++;
  const [machine] = started.match.machines;
  expect(await work(machine, presses)).toEqual(fills);
  expect([player.gameInfo.crystalNum, throws]).toEqual([praised, thrownOff]);
  expect(machine.state).toBe(fills.at(-1) === 1000 ? MachineState.triggered : MachineState.StandBy);
});

test("the guided match has one machine, half full; a newcomer fills it with two presses", async () => {
  const { match } = started;
  match.player.isnoviciate = true;
  match.isPattern = (kind) => kind === PatternType.Guide;
  Object.assign(match, { mapId: 100 });
  match.machines.length = match.machineMStates.length = 0;
  initMachinesEntity(match);
  expect(match.machines.map(({ waterPro }) => waterPro)).toEqual([500]);
  expect(await work(match.machines[0], "PP")).toEqual([800, 1000]);
});

test("what a fallen hider carried floats where others can take it; the next match has all its models again", async () => {
  giveProp(player, POTION, 1);
  dropProps(player);
  const [prop] = started.match.props;
  expect([prop.canPick(), player.propSystem.emptyNum]).toEqual([true, 3]);
  const floor = player.transform.position.y;
  const heights: number[] = [];
  for (let i = 0; i < 80; i++) {
    await ticks.stepMs(100);
    heights.push(prop.sp!.transform.position.y - floor);
  }
  expect(Math.max(...heights)).toBeCloseTo(1.5, 1);
  expect(Math.min(...heights.slice(20))).toBeGreaterThan(0.95);
  prop.bindOwener(player);
  prop.showSp(false);
  dropProps(Object.assign(player, { propSystem: Object.assign(player.propSystem, { suitPropEntities: [prop] }) }));
  expect([started.match.props.length, prop.sp!.active, prop.skillData?.originEntity]).toEqual([1, true, player]);
  const model = prop.sp!;
  started.match.end();
  expect(model.destroyed).toBe(false);
});

test("who gets away takes home what it dropped in a fall and picked up again", async () => {
  started.end();
  started = await startMatch({ props: [POTION] });
  const { match, hud } = started;
  const mode = started.game.mode as NormalPattern;
  const role = match.roleEntity;
  const potions = () => match.player.getPropNum(POTION);
  while (!mode.isGameStarted) await ticks.step();
  expect(potions()).toBe(0);
  dropProps(role);
  await ticks.step(2);
  hud.press("setPickBtnClick");
  expect(role.propSystem.suitProps).toEqual([POTION, -1, -1]);
  mode.onGameEnd(true);
  await ticks.step(2);
  expect(potions()).toBe(1);
});

test("the next thing can be picked up as soon as the hand is back", async () => {
  started.end();
  started = await startMatch({ props: [POTION, STEALTH] });
  const {
    match: { roleEntity },
    hud,
  } = started;
  await beginAlone(started);
  dropProps(roleEntity);
  await ticks.step(2);
  hud.press("setPickBtnClick");
  await ticks.stepMs(1000);
  expect(hud.isShown("showPickBtn")).toBe(false);
  await ticks.stepMs(600);
  expect([hud.isShown("showPickBtn"), roleEntity.curAniName]).toEqual([true, "stand"]);
  hud.press("setPickBtnClick");
  expect(roleEntity.propSystem.suitProps).toEqual(expect.arrayContaining([POTION, STEALTH]));
});

test.each([
  ["gets away takes home what is left", true, 1],
  ["doesn't get away loses it", false, 0],
])("what was used up is gone, and who %s", async (_, won, left) => {
  started.end();
  started = await startMatch({ props: [POTION, STEALTH] });
  const { match, hud } = started;
  const mode = await beginAlone(started);
  const carried = () => match.player.suiProps.map(Number);
  const drink = async () => {
    hud.press("setPropBtnClick", 0);
    await ticks.stepMs(5000);
  };
  await drink();
  expect(carried(), "nobody drinks who is well").toEqual([POTION, STEALTH]);
  match.roleEntity.attrSystem.setHp(500);
  await drink();
  expect([match.roleEntity.propSystem.suitProps, carried()]).toEqual([
    [-1, STEALTH, -1],
    [0, STEALTH],
  ]);
  mode.onGameEnd(won);
  await ticks.step(2);
  expect([POTION, STEALTH].map((id) => match.player.getPropNum(id))).toEqual([0, left]);
  expect(match.player.suiProps.join(""), "the next match begins with free hands").toBe("");
});

test("what another tab has spent since it was chosen doesn't come along", () => {
  const { match } = started;
  match.player.addProp(POTION, 1);
  match.player.suiProps = [`${POTION}_2`, `${POTION}_2`, ""];
  packProps(match);
  expect([player.propSystem.suitProps, match.getPropNum(POTION)]).toEqual([[POTION, -1, -1], 1]);
});

test("a hide point covers who climbs in and out, and shows where it is while it is free", async () => {
  const [hidePoint] = started.match.hidePoints;
  // Nobody else looks after the marks.
  (started.game.mode as NormalPattern).stopCheckObj();
  hidePoint.showMarker(true);
  const shown = () =>
    started.match.mapMgr.curMap.scene3d.children
      .filter(({ name, active }) => name.startsWith("ef_hide") && active)
      .map(({ name }) => name);
  expect(shown()).toEqual(["ef_hide_01"]);
  let covered = false;
  void hidePoint.playInAni().then(() => (covered = true));
  await ticks.stepMs(400);
  expect([covered, shown()]).toEqual([false, ["ef_hide_into_01"]]);
  await ticks.stepMs(200);
  expect(covered).toBe(true);
  await ticks.stepMs(500);
  expect(shown()).toEqual([]);
  void hidePoint.playOutAni();
  await ticks.stepMs(1100);
  expect(shown()).toEqual(["ef_hide_01"]);
  // It looks out towards −z, where the cupboards are open.
  expect(hidePoint.camera.transform.forward.z).toBeCloseTo(-1);
});
