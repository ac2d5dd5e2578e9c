import { expect, test } from "vitest";
import { tablesOnDisk } from "./tablesOnDisk.ts";

/** Place of speed among the six grades that players see. */
const SPEED = 1;

test("the faster a catcher, the higher the grade of speed that players see", () => {
  const catchers = Object.values(tablesOnDisk.monster).filter(({ propertyDimension }) => propertyDimension);
  const speeds = catchers.map(({ runSpeed, propertyDimension }) => ({ runSpeed, grade: propertyDimension![SPEED] }));
  const wrong = speeds.flatMap((a) =>
    speeds.filter((b) => Math.sign(a.runSpeed - b.runSpeed) !== Math.sign(a.grade - b.grade)).map((b) => [a, b]),
  );
  expect(wrong).toEqual([]);
});
