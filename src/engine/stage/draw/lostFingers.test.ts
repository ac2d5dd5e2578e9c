/*
 * Checks that `lostFingers` returns the ids left without a touch, while the remaining touches lie
 * a pixel away from the points stored for their fingers.
 */
import { expect, test } from "vitest";
import { lostFingers } from "./lostFingers.ts";

const [thumb, other] = [
  { x: 100, y: 280 },
  { x: 700, y: 200 },
];

test.each([
  ["all are there", [other, { x: 101, y: 280 }], []],
  ["one is gone", [{ x: 100, y: 281 }], [2]],
  ["none is left", [], [1, 2]],
])("touches that ended without an event are found: %s", (_, touches, lost) => {
  expect(
    lostFingers(
      new Map([
        [1, thumb],
        [2, other],
      ]),
      touches,
    ),
  ).toEqual(lost);
});
