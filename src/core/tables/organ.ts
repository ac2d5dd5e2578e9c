import * as v from "valibot";
import { ms } from "./fields.ts";
import { keyValueTable } from "./keyValueTable.ts";

/** One value for the first perfect (or missed) press in a row, the second, and so on. */
const byStreak = v.pipe(v.array(v.number()), v.minLength(1));

/** The crystal machines and the press that fills them. "novice_" values serve the tutorial. */
export const organ = keyValueTable({
  /** The slider's speed at first, its growth, and its most: degrees a second, and each second. */
  sliderInitPalstance: v.number(),
  sliderAccelPalstance: v.number(),
  sliderMaxPalstance: v.number(),
  /** The zone shines for so long, so many times. */
  shineTimeStamp: ms,
  shineTimes: v.number(),
  /** Width of the zone to hit, in degrees. */
  perfectTimesModifyOptimumAreaPalstance: byStreak,
  novice_perfectTimesModifyOptimumAreaPalstance: byStreak,
  /** Share of a full machine that a press adds. */
  optimumAreaPaceValue: byStreak,
  defectiveAreaPaceValue: byStreak,
  novice_optimumAreaPaceValue: byStreak,
  novice_defectiveAreaPaceValue: byStreak,
  /** How full the tutorial's machine is at the start. */
  novice_organInitPaceValue: v.number(),
});
