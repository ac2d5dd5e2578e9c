import { expect, test } from "vitest";
import { startMatch } from "../../dev/startMatch.ts";
import { readFilesFromDisk } from "../../src/engine/node/readFilesFromDisk.ts";
import { Veins3D } from "../../src/engine/space/Veins3D.ts";
import { ticks } from "../../src/engine/time/ticks.ts";
import { MachineState } from "../../src/framework/match/MachineState.ts";
import { PatternType } from "../../src/framework/match/PatternType.ts";

/** Greatest distance between a crystal and the end of its vein, in metres. */
const END_DISTANCE = 2.5;
/** Greatest distance between a hide point and the next vein, in metres. */
const VEIN_DISTANCE = 10;

test.each([PatternType.Normal, PatternType.CatcherIII])(
  "veins lead to all free crystals, and go out with them (%s)",
  async (pattern) => {
    readFilesFromDisk();
    const { match, end } = await startMatch({ pattern });
    const veins = [...match.mapMgr.scene3d.lines].find((node) => node instanceof Veins3D)!;
    expect(veins.strength).toBe(0);
    const crystals = match.machines.filter(({ ismachine }) => ismachine);
    /** Indices of the crystals to which veins lead. */
    const look = async (): Promise<number[]> => {
      await ticks.stepMs(6000);
      const ends = veins.veins.filter(({ metres }) => metres.at(-1) === 0).map(({ points }) => points.at(-1)!);
      return crystals.flatMap(({ checkPos }, i) =>
        ends.some((place) => place.distanceTo(checkPos) < END_DISTANCE) ? [i] : [],
      );
    };
    await ticks.stepMs(10_000);
    match.stopUpdates();
    expect(await look()).toEqual([0, 1, 2, 3]);
    expect(veins.strength).toBe(1);
    const points = veins.veins.flatMap((vein) => vein.points);
    const lonely = match.hidePoints.filter(({ checkPos }) =>
      points.every((point) => point.distanceTo(checkPos) > VEIN_DISTANCE),
    );
    expect(lonely).toEqual([]);
    crystals[0].state = MachineState.triggered;
    expect(await look()).toEqual([1, 2, 3]);
    // Only hunters have a reason to go to an occupied crystal.
    match.machineMStates.find(({ entity }) => entity === crystals[1])!.addUsedBy(match.hiderEntities.at(-1)!._index);
    expect(await look()).toEqual(pattern === PatternType.Normal ? [2, 3] : [1, 2, 3]);
    for (const crystal of crystals) crystal.state = MachineState.triggered;
    await ticks.stepMs(3000);
    expect(veins.strength).toBe(0);
    end();
  },
);
