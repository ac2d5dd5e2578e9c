import { expect, test } from "vitest";
import { tablesOnDisk } from "./tablesOnDisk.ts";

/** Index of speed among the six abilities. */
const SPEED_INDEX = 1;

test("faster catchers have a higher grade for speed", () => {
  const catchers = Object.values(tablesOnDisk.monster).filter(({ propertyDimension }) => propertyDimension);
  const speeds = catchers.map(({ runSpeed, propertyDimension }) => ({
    runSpeed,
    grade: propertyDimension![SPEED_INDEX],
  }));
  const wrong = speeds.flatMap((a) =>
    speeds.filter((b) => Math.sign(a.runSpeed - b.runSpeed) !== Math.sign(a.grade - b.grade)).map((b) => [a, b]),
  );
  expect(wrong).toEqual([]);
});
