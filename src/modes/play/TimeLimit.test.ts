import { expect, test } from "vitest";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { ticks } from "../../engine/time/ticks.ts";
import type { PlayerBehaviorMsg } from "../../framework/records/PlayerBehaviorMsg.ts";
import type { Match } from "../../world/Match.ts";
import { TimeLimit } from "./TimeLimit.ts";

test("tells of the last minute, and ends once, counted from the first moment of play", async () => {
  const told: string[] = [];
  const ends: number[] = [];
  const gameMgr = { globalMsg: { push: ({ desc }: PlayerBehaviorMsg) => told.push(desc) } };
  const limit = new TimeLimit({ gameMgr } as unknown as Match, 70_000, () => ends.push(matchTimer.now));
  const begin = matchTimer.now;
  limit.start();
  await ticks.stepMs(9_000);
  limit.start();
  expect(told).toEqual([]);
  await ticks.stepMs(2_000);
  expect(told).toHaveLength(1);
  await ticks.stepMs(70_000);
  expect(ends).toEqual([expect.closeTo(begin + 70_000, -2)]);
  expect(told).toHaveLength(2);
});
