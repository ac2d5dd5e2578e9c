import { expect, test } from "vitest";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { growVeins } from "./growVeins.ts";

const way = (...points: [number, number, number][]) => points.map((point) => new Vector3(...point));
const row = (count: number, place: (i: number) => [number, number, number]) =>
  way(...Array.from({ length: count }, (_, i) => place(i)));

test("a long vein ends at a shorter one and continues its distances, but not at one on another floor", () => {
  const short = row(10, (i) => [9 - i, 0, 0]);
  const long = [...row(12, (i) => [5, 0, 12 - i]), ...row(6, (i) => [5 - i, 0, 0])];
  const above = row(20, (i) => [19 - i, 6, 0]);
  const veins = growVeins([above, long, short, []]);
  expect(veins.map(({ metres }) => [metres[0], metres.at(-1)].map((left) => Math.round(left!)))).toEqual([
    [9, 0],
    [16, 3],
    [19, 0],
  ]);
  for (const { metres } of veins) expect(metres).toEqual([...metres].sort((a, b) => b - a));
});
