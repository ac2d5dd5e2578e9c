/*
 * Checks the helpers of `CommonUtils` for chance, formatting, lists and geometry by their results
 * alone. Random helpers are drawn many times from a seeded generator and compared by frequency,
 * while the others are compared with fixed values.
 */
import { beforeEach, expect, test } from "vitest";
import { random } from "../../engine/time/random.ts";
import { CommonUtils } from "../CommonUtils.ts";

// The same seed before each test makes the draws repeatable, so a frequency can't miss its
// tolerance by chance on some runs.
beforeEach(() => random.seed(7));

/** Frequency of each value among many draws. */
function shares(draw: () => unknown): Record<string, number> {
  const counts: Record<string, number> = {};
  const rounds = 20_000;
  for (let i = 0; i < rounds; i++) {
    const value = String(draw());
    counts[value] = (counts[value] ?? 0) + 1 / rounds;
  }
  return counts;
}

test.each<[string, () => unknown, Record<string, number>]>([
  ["both ends half as likely", () => CommonUtils.RandomNum(0, 2), { 0: 0.25, 1: 0.5, 2: 0.25 }],
  ["no excluded element", () => CommonUtils.randomInArray(["a", "b", "c"], "b"), { a: 0.5, c: 0.5 }],
  ["the only element, though excluded", () => CommonUtils.randomInArray(["a"], "a"), { a: 1 }],
  ["by cumulative weight", () => CommonUtils.weightedPicks([2, 5, 10], 1), { 0: 0.2, 1: 0.3, 2: 0.5 }],
  ["from 1 on without weights", () => CommonUtils.weightedPicks(undefined, 1, 2), { 1: 0.5, 2: 0.5 }],
  ["a place after shuffling", () => CommonUtils.shuffle([1, 2, 3]).indexOf(1), { 0: 1 / 3, 1: 1 / 3, 2: 1 / 3 }],
])("draws %s", (_name, draw, expected) => {
  const drawn = shares(draw);
  // This also catches values that should never be drawn. Letters keep the order of their first
  // draw, so the seed has to yield "a" before "c".
  expect(Object.keys(drawn)).toEqual(Object.keys(expected));
  for (const [value, share] of Object.entries(expected)) expect(drawn[value]).toBeCloseTo(share, 1);
});

test("distinct picks never repeat, and end when there is nothing left to pick", () => {
  // Indices 0 and 2 don't rise above the threshold before them and have no chance, which leaves 1
  // and 3. Asking for 9 must therefore stop at 2 instead of drawing forever.
  expect(new Set(CommonUtils.weightedPicksDistinct([0, 1, 1, 3], 2))).toEqual(new Set([1, 3]));
  expect(CommonUtils.weightedPicksDistinct([0, 1, 1, 3], 9)).toHaveLength(2);
  expect(new Set(CommonUtils.weightedPicksDistinct(undefined, 3, 3))).toEqual(new Set([1, 2, 3]));
});

// Some rows pin edge cases: alpha 0.5 becomes 127.5 without rounding, a maximum of 0 is rejected
// even above a threshold of -5, and the cosine of 270 degrees is exactly 0, without the rounding
// error of `Math.cos`.
test.each([
  ["a clock without hours", CommonUtils.formatClock(59), "00:59"],
  ["a clock with hours", CommonUtils.formatClock(3661), "01:01:01"],
  ["more than a day", CommonUtils.formatHMS(90_000), "25:00:00"],
  ["more than an hour in minutes", CommonUtils.formatMS(3700), "61:40"],
  ["thousands", CommonUtils.formatK(1500), "1.5k"],
  ["a colour", CommonUtils.hexToRgba("#fefd61", 0.5), [254, 253, 97, 127.5]],
  ["a number with a unit", CommonUtils.toFloorNumber("12.7px"), 12],
  ["a missing number", CommonUtils.toFloorNumber("undefined"), 0],
  ["the first of two largest", CommonUtils.indexOfMaxAbove([3, 7, 7], 0), 1],
  ["none above zero", CommonUtils.indexOfMaxAbove([0, -1, 0], -5), -1],
  ["a difference within the tolerance", CommonUtils.isEqual(1, 1.001), true],
  ["a difference beyond it", CommonUtils.isEqual(1, 1.0011), false],
  ["a bit that was set", CommonUtils.getBit(CommonUtils.setBit(0, 3), 3), 1],
  ["a right angle", CommonUtils.cos(270), 0],
  ["a direction to the lower left", CommonUtils.angleOf(-1, -1), 225],
])("%s", (_name, found, expected) => expect(found).toEqual(expected));

test("a copy shares nothing with its original", () => {
  const original = { rows: [{ id: 1 }], name: "a" };
  const copy = CommonUtils.copy(original);
  copy.rows[0].id = 2;
  expect(original).toEqual({ rows: [{ id: 1 }], name: "a" });
  // `toEqual` ignores prototypes, which matters because copied records have none.
  expect(copy).toEqual({ rows: [{ id: 2 }], name: "a" });
  expect(CommonUtils.copy(null)).toEqual({});
});

test("removes elements in place", () => {
  const list = [1, 2, 3, 4];
  CommonUtils.removeWhere(list, (value) => value % 2 === 0);
  expect(list).toEqual([1, 3]);
});

test("turning by 180 degrees means staying", () => {
  const output = { x: 0, y: 0, z: 0 };
  CommonUtils.RotatePos({ x: 3, y: 5, z: 4 }, { x: 1, y: 1, z: 1 }, 180, output);
  // A plain half turn about (1, 1) would give x = -1 and z = -2. The input's y of 5 isn't carried
  // over either.
  expect(output).toEqual({ x: 3, y: 0, z: 4 });
});

test("a damped follower arrives without passing its target, and not faster than allowed", () => {
  const target = { x: 10, y: 0, z: 0 };
  const velocity = { x: 0, y: 0, z: 0 };
  const place = { x: 0, y: 0, z: 0 };
  let fastest = 0;
  for (let i = 0; i < 400; i++) {
    const before = place.x;
    // `place` is both input and output, and `velocity` carries the speed from one call to the
    // next, so both must be the same objects throughout.
    CommonUtils.SmoothDamp(place, target, velocity, 0.3, 5, 1 / 60, place);
    expect(place.x).toBeGreaterThanOrEqual(before);
    expect(place.x).toBeLessThanOrEqual(10);
    fastest = Math.max(fastest, (place.x - before) * 60);
  }
  expect(place.x).toBeCloseTo(10);
  // The limit is 5; the margin allows for speed being measured from single steps.
  expect(fastest).toBeLessThan(5.5);
  expect(target.x).toBe(10);
});
