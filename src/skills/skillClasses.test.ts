import { beforeAll, expect, test } from "vitest";
import { SkillStage } from "../../tests/skills/SkillStage.ts";
import { areas } from "./areas.ts";
import { rowsWithoutClass } from "./rowsWithoutClass.ts";

const kinds = ["actions", "reactions", "buffs"] as const;

beforeAll(SkillStage.prepare);

test.each(kinds)("no two areas bring %s for the same id", (kind) => {
  const ids = areas.flatMap((area) => Object.keys(area[kind] ?? {}));
  expect(ids.filter((id, place) => ids.indexOf(id) !== place)).toEqual([]);
});

test("every skill that somebody holds, and every buff that somebody gives, has a class", () => {
  expect(rowsWithoutClass()).toEqual([]);
});
