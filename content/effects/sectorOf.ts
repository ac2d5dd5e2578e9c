import { readFileSync } from "node:fs";
import type { SkillRow } from "../../src/core/tables/skill.ts";

const rows = JSON.parse(readFileSync(new URL("../../cfg/skill.json", import.meta.url), "utf8")) as Record<number, SkillRow>;

/** Where a skill hits: metres ahead, metres that the sector's tip lies behind who strikes, and degrees to either side. */
export function sectorOf(skill: number): { reach: number; behind: number; angle: number } {
  const { tiggerDistance, tiggerAngle, tiggerAnchorExcursionZ } = rows[skill];
  return { reach: tiggerDistance + tiggerAnchorExcursionZ, behind: -tiggerAnchorExcursionZ, angle: tiggerAngle / 2 };
}
