/*
 * Walks the grade table from the first id of the player's side and returns the first row whose
 * score section holds the score.
 */
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import type { AccountGradeRow } from "../../core/tables/accountGrade.ts";
import { reportError } from "../../engine/base/reportError.ts";

const HIDERS = 101;
const CATCHERS = 201;

/** The grade for a score, and with it the rewards. */
export function getGradeByScoreNType(score: number, isCatcher: boolean): AccountGradeRow | undefined {
  const grades = ConfigMgr.instance.getAccountGradeCfg();
  // The first id without a row ends the walk, so a side's ids must follow each other without a
  // gap.
  for (let id = isCatcher ? CATCHERS : HIDERS; grades[id]; id++) {
    const [low, high] = grades[id].scoreSection;
    // Both ends belong to the section; `scoreMatch` hands out whole numbers, so none falls between
    // 99 and 100, say.
    if (low <= score && score <= high) return grades[id];
  }
  // Without a grade `matchRewards` still works, but leaves out the gold and the extra reward.
  reportError("grades", new Error(`||在评级中未找到匹配的区间 ${score}`));
  return undefined;
}
