import { afterEach, beforeAll, expect, test } from "vitest";
import { Hider } from "../../dev/standIns/Hider.ts";
import { startMatch } from "../../dev/startMatch.ts";
import { readFilesFromDisk } from "../../src/engine/node/readFilesFromDisk.ts";
import { matchTimer } from "../../src/engine/time/matchTimer.ts";
import { ticks } from "../../src/engine/time/ticks.ts";
import { MatchPhase } from "../../src/framework/match/MatchPhase.ts";

/** Ticks after which a match is given up. */
const MATCH_LIMIT = 15 * 60 * 60;

async function play(seed: number): Promise<string> {
  const started = await startMatch({ seed });
  const hider = new Hider(started);
  const { match } = started;
  for (let i = 0; i < MATCH_LIMIT && match.curPhase !== MatchPhase.end; i++) {
    hider.play();
    await ticks.step();
  }
  expect(match.curPhase).toBe(MatchPhase.end);
  const { x, y, z } = match.roleEntity.transform.position;
  const result = [match.roleEntity.stateSystem.isDead ? "lost" : "won", matchTimer.now, x, y, z].join(" ");
  started.end();
  return result;
}

beforeAll(readFilesFromDisk);
afterEach(() => expect(matchTimer.pending).toBe(0));

test("a match ends, and its seed repeats it", { timeout: 300_000 }, async () => {
  const results = [await play(1), await play(2), await play(1)];
  expect(results[2]).toBe(results[0]);
  expect(results[1]).not.toBe(results[0]);
});
