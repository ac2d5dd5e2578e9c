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

/** Starts to measure the calls of a method, in ms. */
function measureCalls(prototype: object, name: string): number[] {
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

/** Mean without the slowest hundredth, which other programs may have disturbed. */
function mean(times: readonly number[]): number {
  const undisturbed = times.toSorted((a, b) => a - b).slice(0, Math.ceil(times.length * 0.99));
  return undisturbed.reduce((sum, time) => sum + time, 0) / undisturbed.length;
}

/** Used heap in bytes after a garbage collection, without compiled code, which grows while the game runs. */
function heap(): number {
  setFlagsFromString("--expose-gc");
  (runInNewContext("gc") as () => void)();
  const { code_and_metadata_size: compiled, bytecode_and_metadata_size: parsed } = getHeapCodeStatistics();
  return process.memoryUsage().heapUsed - compiled - parsed;
}

/** Processor time of this process in seconds. */
function processorTime(): number {
  const { user, system } = process.cpuUsage();
  return (user + system) / 1e6;
}

/**
 * Time per tick for all kinds of projectiles and traps, in ms. They are created around the catcher every three seconds.
 */
async function bulletTime(): Promise<number> {
  const { match, end } = await startMatch();
  const times = measureCalls(SkillBulletMgr.prototype, "update");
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
  const begin = processorTime();
  let seconds = 0;
  // Alternates between two casts, since further models would count.
  for (let i = 2; i < MATCHES; i++) seconds += await play(1 + (i % 2));
  const passed = processorTime() - begin;
  const grown = heap() - afterTwo;

  const thinking = measureCalls(BehaviourTree.prototype, "update");
  await play(1);
  return [
    { name: "a match without a screen", value: seconds / passed, unit: "times real time", aim: "100" },
    { name: "all kinds of projectiles", value: await bulletTime(), unit: "ms per tick", aim: "0.02" },
    { name: "behaviour trees of ten characters", value: mean(thinking) * CHARACTERS, unit: "ms per tick", aim: "0.05" },
    { name: "heap growth between 2 and 20 matches", value: grown / 2 ** 20, unit: "MB", aim: "under 2" },
  ];
}
