import { expect, test } from "vitest";
import { startMatch } from "../../dev/startMatch.ts";
import { readFilesFromDisk } from "../../src/engine/node/readFilesFromDisk.ts";
import { Vein3D } from "../../src/engine/space/Vein3D.ts";
import { ticks } from "../../src/engine/time/ticks.ts";
import { MachineState } from "../../src/framework/match/MachineState.ts";
import { PatternType } from "../../src/framework/match/PatternType.ts";
import type { Match } from "../../src/world/Match.ts";

/** Metres from a machine's middle to where a vein ends. */
const BESIDE = 2.5;

const veinsOf = ({ mapMgr }: Match): Vein3D[] => [...mapMgr.scene3d.lines].filter((node) => node instanceof Vein3D);

test("a vein leads from where the player stands to a machine, which friends leave to him, then to the next, and in the end to the way out", async () => {
  readFilesFromDisk();
  const { match, end } = await startMatch();
  const { machines, portal, roleEntity, roleAIEntities } = match;
  const goals = [...machines.filter(({ ismachine }) => ismachine), portal];
  await ticks.stepMs(10_000);
  /** Where it leads, among the goals. */
  const look = async (): Promise<number> => {
    await ticks.stepMs(2000);
    const veins = veinsOf(match);
    expect(veins.map(({ strength }) => strength)).toEqual([1]);
    const { points } = veins[0];
    expect(Math.min(...points.map((point) => point.distanceTo(roleEntity.transform.position)))).toBeLessThan(3);
    return goals.findIndex(({ checkPos }) => checkPos.distanceTo(points.at(-1)!) < BESIDE);
  };
  const targets = () => roleAIEntities.map(({ mind }) => mind.database.getDataByName("TargetMahine"));
  const first = await look();
  expect(first).toBeLessThan(4);
  expect(targets()).not.toContain(machines[first]);
  match.stopUpdates();
  machines[first].state = MachineState.triggered;
  const next = await look();
  expect([first, 4]).not.toContain(next);
  for (const machine of machines) machine.state = MachineState.triggered;
  expect(await look()).toBe(4);
  end();
});

test("a hunter's vein leads to machines with somebody near them, not back to where it has just seen nobody, and in the end to somebody", async () => {
  readFilesFromDisk();
  const { match, end } = await startMatch({ pattern: PatternType.CatcherIII });
  const { hiderEntities, roleEntity } = match;
  const machines = match.machines.filter(({ ismachine }) => ismachine);
  await ticks.stepMs(10_000);
  match.stopUpdates();
  for (const { mind, stateSystem } of hiderEntities) {
    mind.database.setData("TargetMahine", null);
    stateSystem.isHide = true;
  }
  const look = async (ms = 10_000): Promise<number> => {
    await ticks.stepMs(ms);
    const goal = veinsOf(match).at(-1)!.points.at(-1)!;
    return machines.findIndex(({ checkPos }) => checkPos.distanceTo(goal) < BESIDE);
  };
  const [prey] = hiderEntities;
  prey.stateSystem.isHide = false;
  for (const [i, { checkPos }] of machines.entries()) {
    prey.transform.position = checkPos;
    expect(await look()).toBe(i);
  }
  // They have met a moment ago.
  prey.transform.position = roleEntity.transform.position;
  await ticks.stepMs(1000);
  prey.stateSystem.isHide = true;
  prey.transform.position = hiderEntities[1].transform.position;
  const visited: number[] = [];
  for (const _ of machines) {
    visited.push(await look(3000));
    roleEntity.transform.position = machines[visited.at(-1)!].checkPos;
  }
  expect(new Set(visited).size).toBe(4);
  await ticks.stepMs(20_000);
  const last = veinsOf(match).at(-1)!.points.at(-1)!;
  expect(Math.min(...hiderEntities.map(({ transform }) => transform.position.distanceTo(last)))).toBeLessThan(1);
  end();
});

test("a second vein leads to a friend who lies there, until somebody helps", async () => {
  readFilesFromDisk();
  const { match, end } = await startMatch();
  const [, friend] = match.hiderEntities;
  await ticks.stepMs(10_000);
  match.stopUpdates();
  const lit = async (): Promise<number> => {
    await ticks.stepMs(2000);
    return veinsOf(match).filter(({ points }) => points.at(-1)!.distanceTo(friend.transform.position) < 1).length;
  };
  expect(await lit()).toBe(0);
  friend.stateSystem.isFall = true;
  expect(await lit()).toBe(1);
  friend.stateSystem.isBeTreat = true;
  expect(await lit()).toBe(0);
  end();
});
