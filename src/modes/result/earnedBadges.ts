import { ConfigMgr } from "../../core/ConfigMgr.ts";

/** Rows of the badge table. */
export const BadgeId = {
  survived: 5,
  solved: 6,
  rescued: 7,
  held: 8,
  master: 9,
  converted: 10,
  knockedDown: 11,
  disturbed: 12,
} as const;

export interface EarnedBadge {
  id: number;
  count: number;
}

/** How much earns one badge stands in the table; two of them follow rules of their own. */
function countOf(id: number, input: number): number {
  const need = ConfigMgr.instance.getbadageCfg()[id]?.param_1;
  if (id === BadgeId.master) return input <= Number(need) ? 1 : 0;
  return typeof need === "number" ? Math.floor(input / need) : input;
}

/** The badges for what somebody did: pairs of a badge and how much there is of it. */
export function earnedBadges(deeds: readonly (readonly [id: number, input: number])[]): EarnedBadge[] {
  const badges = deeds.map(([id, input]) => ({ id, count: countOf(id, input) }));
  return badges.filter(({ id, count }) => count > 0 && ConfigMgr.instance.getbadageCfg()[id]);
}
