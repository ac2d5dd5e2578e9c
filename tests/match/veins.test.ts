import { expect, test } from "vitest";
import { startMatch } from "../../dev/startMatch.ts";
import { readFilesFromDisk } from "../../src/engine/node/readFilesFromDisk.ts";
import { Veins3D } from "../../src/engine/space/Veins3D.ts";
import { ticks } from "../../src/engine/time/ticks.ts";
import { MachineState } from "../../src/framework/match/MachineState.ts";

/** Metres from a machine's middle to where veins end. */
const BESIDE = 2.5;

test("veins lead to each machine that waits, go dark when it is lit, and show the way out in the end", async () => {
  readFilesFromDisk();
  const { match, end } = await startMatch();
  match.stopUpdates();
  const { machines, portal, mapMgr } = match;
  const goals = [...machines.filter(({ ismachine }) => ismachine), portal];
  /** Which of the goals something leads to. */
  const look = async (): Promise<number[]> => {
    await ticks.stepMs(12_000);
    const veins = [...mapMgr.scene3d.lines].find((node) => node instanceof Veins3D)!;
    expect(veins.strength).toBe(1);
    const ends = veins.veins.filter(({ metres }) => metres.at(-1) === 0).map(({ points }) => points.at(-1)!);
    return goals.flatMap(({ checkPos }, i) => (ends.some((place) => place.distanceTo(checkPos) < BESIDE) ? [i] : []));
  };
  expect(await look()).toEqual([0, 1, 2, 3]);
  machines[1].state = MachineState.triggered;
  expect(await look()).toEqual([0, 2, 3]);
  for (const i of [0, 2, 3]) machines[i].state = MachineState.triggered;
  expect(await look()).toEqual([4]);
  end();
});
