import { getHeapCodeStatistics, setFlagsFromString } from "node:v8";
import { runInNewContext } from "node:vm";
import { fillTheAir } from "../dev/matches/fillTheAir.ts";
import { playMatch } from "../dev/matches/playMatch.ts";
import { openTablesFromDisk } from "../dev/openTablesFromDisk.ts";
import { startMatch } from "../dev/startMatch.ts";
import type { Figure } from "../scripts/bench.ts";
import { ticks } from "../src/engine/time/ticks.ts";
import { BehaviourTree } from "../src/framework/tree/BehaviourTree.ts";
import { SkillBulletMgr } from "../src/skills/items/SkillBulletMgr.ts";

const MATCHES = 20;
const CHARACTERS = 10;
const AIR_TICKS = 3600;

/** ms of each call of a method, from now on. */
function clock(prototype: object, name: string): number[] {
  const methods = prototype as Record<string, (...args: unknown[]) => unknown>;
  const method = methods[name];
  const times: number[] = [];
  methods[name] = function timed(...args) {
    const begin = performance.now();
    const answer = method.apply(this, args);
    times.push(performance.now() - begin);
    return answer;
  };
  return times;
}

/** Without the slowest hundredth, which other programs disturbed. */
function mean(times: readonly number[]): number {
  const calm = times.toSorted((a, b) => a - b).slice(0, Math.ceil(times.length * 0.99));
  return calm.reduce((sum, time) => sum + time, 0) / calm.length;
}

/** Bytes in use after a collection, without the code that was compiled meanwhile: it grows as long as anything gets faster. */
function heap(): number {
  setFlagsFromString("--expose-gc");
  (runInNewContext("gc") as () => void)();
  const { code_and_metadata_size: compiled, bytecode_and_metadata_size: parsed } = getHeapCodeStatistics();
  return process.memoryUsage().heapUsed - compiled - parsed;
}

/** Seconds of the processor: other programs don't count. */
function processor(): number {
  const { user, system } = process.cpuUsage();
  return (user + system) / 1e6;
}

/** ms a tick, while all that there is is thrown and laid around the catcher every three seconds. */
async function airCost(): Promise<number> {
  const { match, end } = await startMatch();
  const times = clock(SkillBulletMgr.prototype, "update");
  for (let i = 0; i < AIR_TICKS; i++) {
    if (i % 180 === 0) fillTheAir(match);
    await ticks.step();
  }
  end();
  return mean(times);
}

export async function run(): Promise<Figure[]> {
  await openTablesFromDisk();
  const play = async (seed: number) => (await playMatch({ seed, player: "hider" })).seconds;
  await play(1);
  await play(2);
  const afterTwo = heap();
  const begin = processor();
  let seconds = 0;
  // The same two casts, or the models of others would count.
  for (let i = 2; i < MATCHES; i++) seconds += await play(1 + (i % 2));
  const passed = processor() - begin;
  const grown = heap() - afterTwo;

  const thinking = clock(BehaviourTree.prototype, "update");
  await play(1);
  return [
    { name: "a whole match without a screen", value: seconds / passed, unit: "times as fast as it is", aim: "100" },
    { name: "things in the air of a wild match", value: await airCost(), unit: "ms a tick", aim: "0.02" },
    { name: "thinking of ten characters", value: mean(thinking) * CHARACTERS, unit: "ms a tick", aim: "0.05" },
    { name: "what 20 matches leave in the heap, against 2", value: grown / 2 ** 20, unit: "MB", aim: "within 2" },
  ];
}
