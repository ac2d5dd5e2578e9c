/*
 * Compares one player with himself, another hider and a guard.
 */
import { expect, test } from "vitest";
import { bestLine } from "./bestLine.ts";

const score = (lit: number, chased: number) => ({ score: lit + chased, badges: [], parts: [{ deed: "点亮水晶", points: lit }, { deed: "被追捕", points: chased }] });

test("who isn't the best of the night reads what the best is ahead by", () => {
  // The other hider leads by 116 - 44 = 72 for being chased, and by nothing elsewhere.
  const [player, chased] = [score(400, 44), score(400, 116)];
  const guard = { score: 700, badges: [], parts: [{ deed: "守住水晶", points: 700 }] };
  expect([player, chased, guard].map((best) => bestLine(player, best))).toEqual(["", "MVP赢在“被追捕”", "MVP赢在“守住水晶”"]);
});
