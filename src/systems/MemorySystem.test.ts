import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { addHiders } from "../../tests/ai/addHiders.ts";
import { addWall } from "../../tests/ai/addWall.ts";
import { matchOf } from "../../tests/ai/matchOf.ts";
import { openRoom } from "../../tests/ai/openRoom.ts";
import { think } from "../../tests/ai/think.ts";
import { HuntedHiderCondition } from "../ai/conditions/HuntedHiderCondition.ts";
import { Node3D } from "../engine/space/Node3D.ts";
import type { Scene3D } from "../engine/space/Scene3D.ts";
import { Vector3 } from "../engine/space/Vector3.ts";
import { random } from "../engine/time/random.ts";
import { ticks } from "../engine/time/ticks.ts";
import type { GameEntity } from "../framework/entity/GameEntity.ts";
import type { HidePointObject } from "../framework/match/HidePointObject.ts";
import type { MachineObject } from "../framework/match/MachineObject.ts";
import { MachineState } from "../framework/match/MachineState.ts";
import { BuffRecord } from "../framework/records/BuffRecord.ts";
import { TargetSlotState } from "../framework/records/TargetSlotState.ts";
import { BTNode } from "../framework/tree/BTNode.ts";
import { CatcherMemorySystem } from "./CatcherMemorySystem.ts";
import { nearHunters } from "./memory/nearHunters.ts";

type Place = [x: number, z: number];

let hiders: GameEntity[];
let catcher: GameEntity;
const points: Place[] = [
  [3, 0],
  [-6, 0],
  [0, 9],
  [9, 9],
];

const target = <T extends { _index: number }>(entity: T) =>
  Object.assign(new TargetSlotState(entity), { _index: entity._index });
const put = ({ transform }: GameEntity, x: number, z: number) => (transform.position = new Vector3(x, 0, z));
const read = (entity: GameEntity, slot: "TargetMahine" | "TargetHidePoint" | "TreatTarget" | "fallTarget") =>
  entity.mind.database.getDataByName(slot) ?? undefined;

function machineAt([x, z]: Place, _index: number): MachineObject {
  const sp = new Node3D("machine");
  sp.transform.position = new Vector3(x, 0, z);
  return {
    sp,
    checkPos: sp.transform.position,
    _index,
    state: MachineState.StandBy,
    ismachine: true,
  } as unknown as MachineObject;
}

function fall(hider: GameEntity): void {
  hider.attrSystem.setHp(0);
  hider.stateSystem.isFall = true;
}

let scene: Scene3D;
beforeAll(async () => void (scene = await openRoom()));

beforeEach(() => {
  random.seed(2);
  const hidePointMStates = points.map(([x, z], _index) =>
    target({ _index, checkPos: new Vector3(x, 0, z) } as HidePointObject),
  );
  const machineMStates = points.map((place, i) => target(machineAt(place, i)));
  const playerCampEntities: GameEntity[] = [];
  const match = matchOf({ mapId: 105, playerCampEntities });
  [catcher, ...hiders] = addHiders(4, match);
  match.gameMgr.monsterCampEntities.push(catcher);
  playerCampEntities.push(...hiders);
  put(catcher, -15, -15);
  hiders.forEach((hider, i) => (hider._index = i));
  const roleMStates = hiders.map(target);
  for (const hider of hiders) {
    think(hider, new BTNode());
    hider.memorySystem
      .setPlayerEntities(hiders)
      .initHidePointMState(hidePointMStates)
      .initMachineMState(machineMStates)
      .initRoleMState(roleMStates);
  }
});

test.each<[catcher: Place, chosen: number]>([
  [[5, 0], 1],
  [[-5, 0], 0],
  [[0, -5], 2],
])("hunted from %j a hider chooses the nearest place on the other side: %i", (from, chosen) => {
  put(hiders[0], 0, 0);
  put(catcher, ...from);
  hiders[0].memorySystem.beHatredOriginMonster = catcher;
  expect(hiders[0].memorySystem.chooseHidePoint()?._index).toBe(chosen);
});

test("the nearer of two hiders gets a hide point, and the other one sees that it is taken", () => {
  const [state] = hiders[0].memorySystem.hidePointMState;
  const free = () => {
    for (const { memorySystem } of hiders) memorySystem._update();
    return hiders.slice(0, 2).map(({ memorySystem }) => memorySystem.judgeHidePoint(state.entity));
  };
  for (const hider of hiders.slice(0, 2)) {
    hider.mind.database.setData("TargetHidePoint", state.entity);
    state.addAimedBy(hider._index);
  }
  put(hiders[0], 3, 1);
  put(hiders[1], 3, 0.5);
  expect(free()).toEqual([false, true]);
  state.addUsedBy(1);
  expect(free()).toEqual([false, true]);
  put(hiders[0], 3, 5);
  expect(free()).toEqual([true, true]);
});

test("a hider doesn't enter a hide point while its hunter sees it", () => {
  const [{ memorySystem, mind }] = hiders;
  const [{ entity: point }] = memorySystem.hidePointMState;
  mind.database.setData("TargetHidePoint", point);
  put(hiders[0], 3, 1);
  const canHide = (distance: number) => {
    put(catcher, 3, 1 + distance);
    memorySystem.fleeFrom(catcher);
    memorySystem._update();
    return memorySystem.judgeHidePoint(point);
  };
  expect([canHide(9), canHide(4)]).toEqual([true, false]);
  // A hunter beside the hide point also prevents it.
  const side = addWall(scene, [3, 0, 2], [20, 20, 0.1]);
  expect([canHide(4), canHide(3)]).toEqual([true, false]);
  side.destroy();
  // It still hides if the way to another hide point leads past the hunter.
  put(catcher, 0, 4);
  memorySystem.hidePointMState.forEach(({ entity: { checkPos } }, i) => i && checkPos.set(-9, 0, 9));
  put(hiders[0], 3, 1);
  memorySystem._update();
  expect(memorySystem.judgeHidePoint(point)).toBe(true);

  put(catcher, -15, -15);
  memorySystem.fleeFrom(catcher);
  const chosen = new Set(Array.from({ length: 100 }, () => memorySystem.chooseMachine()!._index));
  expect(chosen).toEqual(new Set([0, 1, 2, 3]));
  put(catcher, -4, 0);
  memorySystem.fleeFrom(catcher);
  expect(Array.from({ length: 100 }, () => memorySystem.chooseMachine()!._index)).not.toContain(1);
});

test("a hider that gave machines up tries others first, and none behind its hunter", () => {
  const [{ memorySystem, mind }] = hiders;
  const choices = () => new Set(Array.from({ length: 100 }, () => memorySystem.chooseMachine()!._index));
  const fleeFrom = (machine: number, x: number, z: number) => {
    mind.database.setData("TargetMahine", memorySystem.machineMState[machine].entity);
    memorySystem._update();
    put(catcher, x, z);
    memorySystem.fleeFrom(catcher);
    return [read(hiders[0], "TargetMahine"), choices()];
  };
  put(hiders[0], 0, 0);
  expect(fleeFrom(0, 18, -18)).toEqual([undefined, new Set([1, 2, 3])]);
  memorySystem.machineMState[3].entity.checkPos.set(0, 0, -20);
  expect(fleeFrom(2, 0, -4)).toEqual([undefined, new Set([1])]);
});

test("a hider goes back to the last crystal in spite of a guard, until it is struck", () => {
  const [{ memorySystem, mind }] = hiders;
  const machines = memorySystem.machineMState.map(({ entity }) => entity);
  const isHunted = new HuntedHiderCondition();
  mind._root = new BTNode(isHunted);
  mind.activate();
  catcher.hatredSystem.target = hiders[0];
  put(hiders[0], 0, 0);
  const goTo = (machine: MachineObject) => {
    memorySystem.beHatredOriginMonster = undefined;
    mind.database.setData("TargetMahine", machine);
    memorySystem._update();
    return isHunted.check();
  };
  put(catcher, 0, 3);
  expect([goTo(machines[0]), goTo(machines[0])]).toEqual([true, true]);
  for (const other of machines.slice(1)) other.state = MachineState.triggered;
  expect([goTo(machines[0]), goTo(machines[1])]).toEqual([false, true]);
  expect(goTo(machines[0])).toBe(false);
  hiders[0].skillSystem.lastBeAttkSkill = Object.assign(BuffRecord.create(), { originEntity: catcher });
  memorySystem._update();
  expect(isHunted.check()).toBe(true);
});

test("a hider that is struck runs from the attacker, and chooses a new hide point", () => {
  const [{ memorySystem, skillSystem, mind }] = hiders;
  mind.database.setData("TargetHidePoint", memorySystem.hidePointMState[0].entity);
  skillSystem.isSelfScape = true;
  skillSystem.lastBeAttkSkill = Object.assign(BuffRecord.create(), { originEntity: catcher });
  memorySystem._update();
  expect([
    memorySystem.beHatredOriginMonster === catcher,
    skillSystem.isSelfScape,
    read(hiders[0], "TargetHidePoint"),
  ]).toEqual([true, false, undefined]);
});

test("a hider leaves a machine that is in use, and looks for another one", () => {
  const [{ memorySystem, mind }] = hiders;
  const [{ entity: machine }] = memorySystem.machineMState;
  mind.database.setData("TargetMahine", machine);
  memorySystem.machineMState[0].addUsedBy(2);
  put(hiders[0], 9, 0);
  memorySystem._update();
  expect(read(hiders[0], "TargetMahine")).toBe(machine);
  put(hiders[0], 6, 0);
  memorySystem._update();
  expect([read(hiders[0], "TargetMahine"), memorySystem.selfMachineMState[0].memoryState]).toEqual([
    undefined,
    MachineState.triggering,
  ]);
  machine.state = MachineState.triggering;
  const choices = () => new Set(Array.from({ length: 100 }, () => memorySystem.chooseMachine()!._index));
  expect(choices()).toEqual(new Set([1, 2, 3]));
  hiders[1].mind.database.setData("TargetMahine", memorySystem.machineMState[2].entity);
  expect(choices()).toEqual(new Set([1, 3]));
});

test("a hider comes to help a fallen friend, unless another one is there first", () => {
  const [helper, other, fallen] = hiders;
  const helps = () => {
    helper.memorySystem._update();
    return read(helper, "TreatTarget") !== undefined;
  };
  put(fallen, 5, 5);
  expect(helps()).toBe(false);
  fall(fallen);
  helper.stateSystem.isHide = true;
  expect(helps()).toBe(false);
  helper.stateSystem.isHide = false;
  expect(helps()).toBe(true);
  put(other, 5, 3);
  other.memorySystem._update();
  expect([helps(), read(other, "TreatTarget")]).toEqual([false, fallen]);
  put(other, -9, 9);
  expect(helps()).toBe(true);
  const [, , state] = helper.memorySystem.roleMState;
  state.addUsedBy(other._index);
  expect([helps(), state.aimedByEntities]).toEqual([false, [other._index]]);
});

test("a catcher remembers hiders that it saw fall, deals with one of them, and forgets the others in time", async () => {
  const memory = new CatcherMemorySystem(catcher);
  think(catcher, new BTNode());
  catcher.roleData.cfg = { ...catcher.roleData.cfg, visualAngle: 120 };
  const [ahead, behind] = hiders;
  const knows = () => (memory._update(), [memory.FallTargets, read(catcher, "fallTarget")]);
  put(catcher, 0, 0);
  put(ahead, 0, 5);
  put(behind, 0, -5);
  for (const hider of [ahead, behind]) fall(hider);
  expect(knows()).toEqual([[ahead], ahead]);
  put(behind, 1, 5);
  expect(knows()).toEqual([[behind, ahead], ahead]);
  for (const hider of [ahead, behind]) put(hider, 0, -5);
  await ticks.step(200);
  expect(knows()).toEqual([[behind, ahead], ahead]);
  await ticks.step(200);
  expect(knows()).toEqual([[behind], ahead]);
  ahead.stateSystem.isFall = false;
  expect(knows()).toEqual([[behind], behind]);
});

test("a catcher leaves a hider to the circle if it can't crawl out in time", () => {
  const memory = new CatcherMemorySystem(catcher);
  const [hider] = hiders;
  const { absorb } = catcher.match;
  Object.assign(absorb, { getTransPos: () => new Vector3(), getAbsorbRadius: () => 5, getTransHasTime: () => 10_000 });
  Object.assign(hider.stateSystem, { isFall: true, isAbsorb: true });
  vi.spyOn(hider.stateSystem, "getPuppetTimeLeft").mockReturnValue(5000);
  vi.spyOn(hider, "getSpeed").mockReturnValue(-0.01);
  const couldGetOut = (distance: number) => {
    put(hider, distance, 0);
    return memory.canReachBeforeTransform(hider);
  };
  expect([couldGetOut(4), couldGetOut(1)]).toEqual([true, false]);
});

test("a hider keeps clear of a hunter until it is well away", () => {
  const [hider] = hiders;
  put(hider, 0, 0);
  const keepsClear = ([11, 14, 21, 14] as const).map((metres) => {
    put(catcher, metres, 0);
    return nearHunters(hider).length > 0;
  });
  expect(keepsClear).toEqual([true, true, false, false]);
});
