import { startMatch } from "../dev/startMatch.ts";
import type { Figure } from "../scripts/bench.ts";
import { readFilesFromDisk } from "../src/engine/node/readFilesFromDisk.ts";
import { ticks } from "../src/engine/time/ticks.ts";
import { EntityMgr } from "../src/framework/entity/EntityMgr.ts";
import { SystemUpdater } from "../src/framework/entity/SystemUpdater.ts";
import { MatchPhase } from "../src/framework/match/MatchPhase.ts";

const TICKS = 3600;
const CROWD = 10;

async function costOfTick(seed: number): Promise<number> {
  const { match, end } = await startMatch({ seed });
  await ticks.stepMs(20_000);
  const costs: number[] = [];
  for (let i = 0; i < TICKS && match.curPhase !== MatchPhase.end; i++) {
    const awake = EntityMgr.instance.entities.filter(({ isPause }) => !isPause);
    const begin = performance.now();
    for (const { sysMgr } of awake) sysMgr.update();
    SystemUpdater.instance._update();
    costs.push(((performance.now() - begin) / awake.length) * CROWD);
    await ticks.step();
  }
  end();
  // Half of all ticks cost less; the others were disturbed by whatever else the machine does.
  return costs.toSorted((a, b) => a - b)[costs.length >> 1];
}

/** What a match's characters cost a tick by what they have and know, without what they decide and do. */
export async function run(): Promise<Figure[]> {
  readFilesFromDisk();
  // The first match also pays for compiling.
  await costOfTick(1);
  const value = await costOfTick(2);
  return [{ name: `a tick of ${CROWD} characters' systems`, value, unit: "ms", aim: "under 0.04" }];
}
