import { expect, test } from "vitest";
import { startMatch } from "../../dev/startMatch.ts";
import { readFilesFromDisk } from "../../src/engine/node/readFilesFromDisk.ts";
import { Vein3D } from "../../src/engine/space/Vein3D.ts";
import { ticks } from "../../src/engine/time/ticks.ts";
import { MachineState } from "../../src/framework/match/MachineState.ts";

/** Metres from a machine's middle to where a vein ends. */
const BESIDE = 2.5;

test("a vein leads from where the player stands to a machine, which friends leave to him, then to the next, and in the end to the way out", async () => {
  readFilesFromDisk();
  const { match, end } = await startMatch();
  const { machines, portal, mapMgr, roleEntity, roleAIEntities } = match;
  const goals = [...machines.filter(({ ismachine }) => ismachine), portal];
  await ticks.stepMs(10_000);
  /** Where it leads, among the goals. */
  const look = async (): Promise<number> => {
    await ticks.stepMs(2000);
    const veins = [...mapMgr.scene3d.lines].filter((node) => node instanceof Vein3D);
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
