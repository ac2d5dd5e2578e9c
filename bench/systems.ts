/*
 * Times the updates of the entities' systems in simulated matches, scaled to ten characters. `run`
 * plays two matches through `tickTime` and reports the second. Within a match, the timed updates
 * and the untimed `ticks.step()` alternate, so the state moves on between samples.
 */
import { startMatch } from "../dev/startMatch.ts";
import type { Figure } from "../scripts/bench.ts";
import { readFilesFromDisk } from "../src/engine/node/readFilesFromDisk.ts";
import { ticks } from "../src/engine/time/ticks.ts";
import { EntityMgr } from "../src/framework/entity/EntityMgr.ts";
import { SystemUpdater } from "../src/framework/entity/SystemUpdater.ts";
import { MatchPhase } from "../src/framework/match/MatchPhase.ts";

const TICKS = 3600;
const CHARACTERS = 10;

async function tickTime(seed: number): Promise<number> {
  const { match, end } = await startMatch({ seed });
  await ticks.stepMs(20_000);
  const costs: number[] = [];
  for (let i = 0; i < TICKS && match.curPhase !== MatchPhase.end; i++) {
    // Filtered before the clock starts, so that the selection isn't part of the cost.
    const awake = EntityMgr.instance.entities.filter(({ isPause }) => !isPause);
    const begin = performance.now();
    for (const { sysMgr } of awake) sysMgr.update();
    SystemUpdater.instance._update();
    // Scales to a fixed number of characters: 0.032 ms for 8 awake entities counts as 0.04 ms for
    // 10.
    costs.push(((performance.now() - begin) / awake.length) * CHARACTERS);
    await ticks.step();
  }
  end();
  // The median ignores disturbances by other programs.
  return costs.toSorted((a, b) => a - b)[costs.length >> 1];
}

/** Measures the characters' systems, without their behaviour trees. */
export async function run(): Promise<Figure[]> {
  readFilesFromDisk();
  // The first match includes compilation.
  await tickTime(1);
  const value = await tickTime(2);
  return [{ name: `systems of ${CHARACTERS} characters`, value, unit: "ms", aim: "under 0.04" }];
}
