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

/** Presses the button once a second: P is a perfect press, w a wrong one. Returns the machine's energy after each. */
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

test("four machines are real, 2 or 3 of them on the lower storey; the others are decoys", () => {
  const { machines, machineMStates } = started.match;
  const real = machines.filter(({ ismachine }) => ismachine);
  expect([real.length, machines.length]).toEqual([4, 26]);
  expect([2, 3]).toContain(real.filter(({ checkPos }) => checkPos.y < 3).length);
  expect(
    machineMStates.every((state, i) => state.entity === machines[i] && state._index === i && machines[i]._index === i),
  ).toBe(true);
});

test("a message names the friend whose mistake drains a crystal, once", async () => {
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

test("the guided match has one machine, which two presses fill", async () => {
  const { match } = started;
  match.player.isnoviciate = true;
  match.isPattern = (kind) => kind === PatternType.Guide;
  Object.assign(match, { mapId: 100 });
  match.machines.length = match.machineMStates.length = 0;
  initMachinesEntity(match);
  expect(match.machines.map(({ waterPro }) => waterPro)).toEqual([500]);
  expect(await work(match.machines[0], "PP")).toEqual([800, 1000]);
});

test("a fallen hider's props float within reach, and their models outlive the match", async () => {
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

test("a hider that escapes keeps a prop that it dropped and picked up again", async () => {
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

test("the next prop can be picked up as soon as the first one is taken", async () => {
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
  ["escapes keeps", true, 1],
  ["doesn't escape loses", false, 0],
])("a used prop is gone, and a hider that %s the others", async (_, won, left) => {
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
  expect(carried(), "a potion isn't used at full health").toEqual([POTION, STEALTH]);
  match.roleEntity.attrSystem.setHp(500);
  await drink();
  expect([match.roleEntity.propSystem.suitProps, carried()]).toEqual([
    [-1, STEALTH, -1],
    [0, STEALTH],
  ]);
  mode.onGameEnd(won);
  await ticks.step(2);
  expect([POTION, STEALTH].map((id) => match.player.getPropNum(id))).toEqual([0, left]);
  expect(match.player.suiProps.join(""), "the next match starts without props").toBe("");
});

test("a chosen prop that another tab has spent since is left out", () => {
  const { match } = started;
  match.player.addProp(POTION, 1);
  match.player.suiProps = [`${POTION}_2`, `${POTION}_2`, ""];
  packProps(match);
  expect([player.propSystem.suitProps, match.getPropNum(POTION)]).toEqual([[POTION, -1, -1], 1]);
});

test("a hide point shows its marker while it is free, and an effect while a hider enters or leaves", async () => {
  const [hidePoint] = started.match.hidePoints;
  // Otherwise the match would update the markers.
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
  // Hide points are open towards −z.
  expect(hidePoint.camera.transform.forward.z).toBeCloseTo(-1);
});
