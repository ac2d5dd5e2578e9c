import { expect, test } from "vitest";
import { recipes } from "./recipes.ts";

test("what the programs here have made is as new as they are", () => {
  const old = recipes.filter(({ notes, isCurrent }) => !notes.isCostly && !isCurrent).map(({ name }) => name);
  expect(old, `older than their recipes: npm run content -- ${old.join(" ")}`).toEqual([]);
});
