import { expect, test } from "vitest";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { ticks } from "../../engine/time/ticks.ts";
import type { Match } from "../../world/Match.ts";
import { TimeLimit } from "./TimeLimit.ts";

test("the player is told of the last minute, and the match ends once, counted from the start of play", async () => {
  const told: string[] = [];
  const ends: number[] = [];
  const gameViewMgr = { setTipsLimitTime: (_: boolean, text: string) => told.push(text) };
  const texts = { lastMinute: "hurry", dawn: "over" };
  const limit = new TimeLimit({ gameViewMgr } as unknown as Match, 70_000, texts, () => {
    ends.push(matchTimer.now);
    told.length = 0;
  });
  const begin = matchTimer.now;
  limit.start();
  await ticks.stepMs(9_000);
  limit.start();
  expect(told).toEqual([]);
  await ticks.stepMs(2_000);
  expect(told).toEqual(["hurry"]);
  await ticks.stepMs(70_000);
  expect(ends).toEqual([expect.closeTo(begin + 70_000, -2)]);
  expect(told).toEqual(["over"]);
});
