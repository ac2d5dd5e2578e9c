import { beforeAll, expect, test } from "vitest";
import { SkillStage } from "../../tests/skills/SkillStage.ts";
import { areas } from "./areas.ts";
import { rowsWithoutClass } from "./rowsWithoutClass.ts";

const kinds = ["actions", "reactions", "buffs"] as const;

beforeAll(SkillStage.prepare);

test.each(kinds)("each id stands in one list of %s only", (kind) => {
  const ids = areas.flatMap((area) => Object.keys(area[kind] ?? {}));
  expect(ids.filter((id, index) => ids.indexOf(id) !== index)).toEqual([]);
});

test("all skills and buffs that the tables use have a class", () => {
  expect(rowsWithoutClass()).toEqual([]);
});
