import * as v from "valibot";
import { count, ids } from "./fields.ts";

const row = v.strictObject({
  records: v.string(),
  /** Number of successive wins or losses. */
  seriesNum: count,
  /** Relative changes: 0.1 increases a catcher's range of sight by 10 %. */
  hatredDistanceChange_visual: v.number(),
  hatredAngleChange_visual: v.number(),
  hatredDistanceChange_hear: v.number(),
  /** Factors for the attack range of catchers. */
  preAttackDistanceRangeMultiplier: v.number(),
  preAttackAngleRangeMultiplier: v.number(),
  /** Time that computer hiders stay in a hide point, in seconds. */
  safeBoxStayTime: v.number(),
  /** Unused so far: delay before a computer hider flees, in seconds, and its level at machines. */
  startToFleeDelayTime_hideMode: v.number(),
  startToFleeDelayTime_boosMode: v.number(),
  aiIDSet: ids,
});

/** Adjusts the difficulty after a series of matches: "1" for wins, "2" for losses. */
export const dynamicDifficulty = v.strictObject({ 1: v.array(row), 2: v.array(row) });

export type DynamicDifficultyRow = v.InferOutput<typeof row>;
