import { ConfigMgr } from "../../core/ConfigMgr.ts";
import type { AccountScoreRow } from "../../core/tables/accountScore.ts";

const Way = { lookup: 1, formula: 2 } as const;

function scoreOf(row: AccountScoreRow, x: number): number {
  if (row.countType === Way.lookup) return row.coefficient_2[row.coefficient_1.indexOf(x)] ?? 0;
  const {
    coefficient_1: c1,
    coefficient_2: c2,
    coefficient_3: c3,
    coefficient_4: c4,
    coefficient_5: c5,
    coefficient_6: c6,
  } = row;
  if (!x) return 0;
  if (row.countType === Way.formula) return c1 * x + c2 * (c3 * x + c4) ** c5 + c6;
  return x >= 1 ? c1 : c2;
}

/** What an item of the score table gives for a number. Only the sum of all items is made whole. */
export function accountScoreCount(id: number, x: number): number {
  const row = ConfigMgr.instance.getAccountScoreCfg()[id];
  const limit = row.scoreTopLimit || Infinity;
  return Math.min(Math.min(scoreOf(row, x), limit) * row.weightMultiplier, limit);
}
