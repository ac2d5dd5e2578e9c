import { skillRows } from "../skillRows.ts";

/** Where a skill hits: metres ahead, metres that the sector's tip lies behind who strikes, and degrees to either side. */
export function sectorOf(skill: number): { reach: number; behind: number; angle: number } {
  const { tiggerDistance, tiggerAngle, tiggerAnchorExcursionZ } = skillRows[skill];
  return { reach: tiggerDistance + tiggerAnchorExcursionZ, behind: -tiggerAnchorExcursionZ, angle: tiggerAngle / 2 };
}
