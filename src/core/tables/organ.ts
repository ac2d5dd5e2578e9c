import * as v from "valibot";
import { ms } from "./fields.ts";
import { keyValueTable } from "./keyValueTable.ts";

/** Values for the first, second and further successive hits or misses. */
const byStreak = v.pipe(v.array(v.number()), v.minLength(1));

/** Crystal machines and their dial. "novice_" values are for the tutorial. */
export const organ = keyValueTable({
  /** Initial speed, acceleration and maximum speed of the pointer, in degrees per second (squared). */
  sliderInitPalstance: v.number(),
  sliderAccelPalstance: v.number(),
  sliderMaxPalstance: v.number(),
  /** Duration and number of the zone's flashes. */
  shineTimeStamp: ms,
  shineTimes: v.number(),
  /** Width of the target zone in degrees. */
  perfectTimesModifyOptimumAreaPalstance: byStreak,
  novice_perfectTimesModifyOptimumAreaPalstance: byStreak,
  /** Progress of a press, as a share of the machine. */
  optimumAreaPaceValue: byStreak,
  defectiveAreaPaceValue: byStreak,
  novice_optimumAreaPaceValue: byStreak,
  novice_defectiveAreaPaceValue: byStreak,
  /** Initial progress of the tutorial's machine. */
  novice_organInitPaceValue: v.number(),
});
