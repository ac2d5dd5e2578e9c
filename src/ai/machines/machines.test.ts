import { beforeAll, beforeEach, expect, test } from "vitest";
import { addHiders } from "../../../tests/ai/addHiders.ts";
import { findWays } from "../../../tests/ai/findWays.ts";
import { matchOf } from "../../../tests/ai/matchOf.ts";
import { openRoom } from "../../../tests/ai/openRoom.ts";
import { think } from "../../../tests/ai/think.ts";
import { Node3D } from "../../engine/space/Node3D.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { random } from "../../engine/time/random.ts";
import { ticks } from "../../engine/time/ticks.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { Vector3Ex } from "../../framework/geometry/Vector3Ex.ts";
import type { MachineObject } from "../../framework/match/MachineObject.ts";
import { MachineState } from "../../framework/match/MachineState.ts";
import type { Buff } from "../../framework/records/Buff.ts";
import { TargetSlotState } from "../../framework/records/TargetSlotState.ts";
import { BTPrioritySelector } from "../../framework/tree/BTPrioritySelector.ts";
import { FreeMachineCondition } from "../conditions/FreeMachineCondition.ts";
import { WalkToMachineCondition } from "../conditions/WalkToMachineCondition.ts";
import { InjectWaterAction } from "./InjectWaterAction.ts";
import { MoveToMachineAction } from "./MoveToMachineAction.ts";

/** A machine that counts its presses, and is never full. */
function machineAt(z: number, _index: number, ismachine = true) {
  const sp = new Node3D("machine");
  sp.transform.position = new Vector3(0, 0, z);
  const presses = { perfect: 0, wrong: 0 };
  const press = (kind: "perfect" | "wrong") => () => {
    presses[kind]++;
  };
  const state: MachineState = MachineState.StandBy;
  const start = { state, isControlled: false, totalWrongTimes: 0, waterPro: 0 };
  const machine = {
    sp,
    _index,
    ismachine,
    presses,
    checkPos: new Vector3Ex(0, 0, z),
    perfect: press("perfect"),
    wrong: press("wrong"),
  };
  return Object.assign(machine, start) as unknown as typeof machine & MachineObject & { waterPro: number };
}

function work(hider: GameEntity): void {
  const root = new BTPrioritySelector();
  root.addChild(new MoveToMachineAction(new WalkToMachineCondition()));
  root.addChild(new InjectWaterAction(new FreeMachineCondition()));
  think(hider, root);
  matchTimer.frameLoop(1, hider, () => hider.mind.update());
}

let machines: ReturnType<typeof machineAt>[];
let hiders: GameEntity[];

function open(...list: ReturnType<typeof machineAt>[]): void {
  machines = list;
  const machineMStates = machines.map((machine) =>
    Object.assign(new TargetSlotState(machine), { _index: machine._index }),
  );
  hiders = addHiders(2, matchOf({ machines, machineMStates }, { curMap: { isEasyMode: false } }));
  for (const { memorySystem } of hiders) {
    memorySystem.initMachineMState(machineMStates);
    memorySystem.chooseMachine = () => machines.find(({ state }) => state !== MachineState.triggered);
  }
}

beforeAll(openRoom);
beforeEach(() => {
  random.seed(3);
  return findWays(() => hiders);
});

test("a hider stops beside the machine, presses every 5 to 10 s, and leaves it free when it is called away", async () => {
  open(machineAt(6, 0));
  const [{ match, transform }] = hiders;
  const [machine] = machines;
  work(hiders[0]);
  await ticks.stepMs(3000);
  expect(transform.position.z).toBeGreaterThan(4.4);
  expect(transform.position.z).toBeLessThan(4.7);
  expect([machine.state, machine.isControlled, match.gameMgr.machineMStates[0].usedByEntities]).toEqual([
    MachineState.triggering,
    true,
    [0],
  ]);
  await ticks.stepMs(60_000);
  const { perfect, wrong } = machine.presses;
  expect(perfect + wrong).toBeGreaterThanOrEqual(6);
  expect(perfect + wrong).toBeLessThanOrEqual(12);
  hiders[0].mind.reset();
  expect([machine.state, machine.isControlled, match.gameMgr.machineMStates[0].usedByEntities]).toEqual([
    MachineState.StandBy,
    false,
    [],
  ]);
});

test("with few hiders left, a hider presses twice as often", async () => {
  open(machineAt(1, 0));
  Object.assign(hiders[0].match.mapMgr.curMap, { isEasyMode: true });
  work(hiders[0]);
  await ticks.stepMs(1000);
  expect(hiders[0].stateSystem.isControlMachine).toBe(true);
  await ticks.stepMs(5000);
  expect(machines[0].presses.perfect + machines[0].presses.wrong).toBeGreaterThan(0);
});

test("two hiders don't fill the same machine, even if they don't remember each other", async () => {
  open(machineAt(6, 0));
  hiders[1].transform.position = new Vector3(0, 0, 14);
  hiders.forEach(work);
  await ticks.stepMs(4000);
  expect(hiders.map(({ stateSystem }) => stateSystem.isControlMachine)).toEqual([true, false]);
});

test("a hider that was called away before its first press comes back", async () => {
  open(machineAt(6, 0));
  work(hiders[0]);
  const { database } = hiders[0].mind;
  while (!database.getDataByName("ArriveAtTargetMachine")) await ticks.step();
  hiders[0].transform.position = new Vector3(0, 0, -6);
  await ticks.stepMs(1000);
  expect(hiders[0].stateSystem.isControlMachine).toBe(false);
  await ticks.stepMs(4000);
  expect(hiders[0].stateSystem.isControlMachine).toBe(true);
});

test("a hider forgets a fake machine on arrival", async () => {
  open(machineAt(4, 0, false), machineAt(-4, 1));
  work(hiders[0]);
  await ticks.stepMs(4000);
  expect(machines[0].state).toBe(MachineState.triggered);
  expect(machines[1].isControlled).toBe(true);
});

test.each([
  ["on an empty machine", 0, false, 0.7],
  ["on a machine that is nearly full", 800, false, 0.2],
  ["by who is handy", 800, true, 0.4],
])("chance of a perfect press %s", async (_, waterPro, isHandy, chance) => {
  open(Object.assign(machineAt(1, 0), { waterPro }), machineAt(9, 1));
  const buff = { cfg: { id: 700901001 } } as Buff;
  if (isHandy) hiders[0].attrSystem.buffs = [buff];
  // The handy hider presses faster each time, but at most once a second.
  hiders[0].WaterTime = 1;
  work(hiders[0]);
  await ticks.stepMs(isHandy ? 600_000 : 1_500_000);
  const { perfect, wrong } = machines[0].presses;
  expect(perfect / (perfect + wrong)).toBeCloseTo(chance, 1);
  if (isHandy) expect(Math.abs(perfect + wrong - 600)).toBeLessThan(3);
});
