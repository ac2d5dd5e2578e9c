import * as v from "valibot";
import { id, ms } from "./fields.ts";
import { rowsById } from "./rowsById.ts";

const row = v.strictObject({
  id,
  hideName: v.string(),
  /** Clips for entering and leaving. */
  actionNameRole_in: v.string(),
  actionNameRole_out: v.string(),
  speed: v.number(),
  actionTimeRole_in: ms,
  actionTimeRole_out: ms,
  /** Unused so far. */
  actionTime_in: ms,
  actionBreakTime_in: ms,
  actionTime_out: ms,
  triggerIncidentTime: ms,
  openSoundDot: ms,
  closeSoundDot: ms,
});

/** Ways to enter a hide point. */
export const actionHide = rowsById(row);

export type ActionHideRow = v.InferOutput<typeof row>;
