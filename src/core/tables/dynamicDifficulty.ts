import * as v from "valibot";
import { count, ids } from "./fields.ts";

const row = v.strictObject({
  records: v.string(),
  /** Matches won (or lost) in a row. */
  seriesNum: count,
  /** Signed shares: 0.1 makes a catcher see 10 % farther. */
  hatredDistanceChange_visual: v.number(),
  hatredAngleChange_visual: v.number(),
  hatredDistanceChange_hear: v.number(),
  /** Factors on the reach at which a catcher strikes. */
  preAttackDistanceRangeMultiplier: v.number(),
  preAttackAngleRangeMultiplier: v.number(),
  /** Seconds for which computer hiders stay in a hide point. */
  safeBoxStayTime: v.number(),
  /** Nothing reads these yet: seconds that a computer hider hesitates before it flees, and its level at the machines. */
  startToFleeDelayTime_hideMode: v.number(),
  startToFleeDelayTime_boosMode: v.number(),
  aiIDSet: ids,
});

/** The game leans against a streak: "1" against wins, "2" against losses. */
export const dynamicDifficulty = v.strictObject({ 1: v.array(row), 2: v.array(row) });

export type DynamicDifficultyRow = v.InferOutput<typeof row>;
