import * as v from "valibot";
import { count, id, ms } from "./fields.ts";
import { rowsById } from "./rowsById.ts";

const row = v.strictObject({
  id,
  modeName: v.string(),
  /** Number of computer hiders, of computer catchers, and of called creatures (unused so far). */
  aiRoleNum: count,
  aiBossNum: count,
  aiCrittersNum: count,
  /** Time limit for the hiders' escape; 0: none */
  gameTime: ms,
});

/** 1: the player is a hider. 2: the player is the catcher. */
export const mode = rowsById(row);
