import { expect, test } from "vitest";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { ticks } from "../../engine/time/ticks.ts";
import type { Match } from "../../world/Match.ts";
import { TimeLimit } from "./TimeLimit.ts";

test("tells of the last minute, and ends once, counted from the first moment of play", async () => {
  const globalMsg: unknown[] = [];
  const ends: number[] = [];
  const limit = new TimeLimit({ gameMgr: { globalMsg } } as unknown as Match, 70_000, () => ends.push(matchTimer.now));
  const begin = matchTimer.now;
  limit.start();
  await ticks.stepMs(9_000);
  limit.start();
  expect(globalMsg).toHaveLength(0);
  await ticks.stepMs(2_000);
  expect(globalMsg).toHaveLength(1);
  await ticks.stepMs(70_000);
  expect(ends).toEqual([expect.closeTo(begin + 70_000, -2)]);
});
