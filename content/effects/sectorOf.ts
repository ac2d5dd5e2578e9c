import { skillRows } from "../skillRows.ts";

/**
 * The sector that a skill hits: metres ahead of the attacker, metres from the sector's tip to the attacker, and degrees
 * to either side.
 */
export function sectorOf(skill: number): { reach: number; behind: number; angle: number } {
  const { tiggerDistance, tiggerAngle, tiggerAnchorExcursionZ } = skillRows[skill];
  return { reach: tiggerDistance + tiggerAnchorExcursionZ, behind: -tiggerAnchorExcursionZ, angle: tiggerAngle / 2 };
}
