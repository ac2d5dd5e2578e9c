import * as v from "valibot";
import { count, id, ms } from "./fields.ts";
import { rowsById } from "./rowsById.ts";

const row = v.strictObject({
  id,
  modeName: v.string(),
  /** Computer players: hiders, catchers, and called creatures, whose number nothing reads yet. */
  aiRoleNum: count,
  aiBossNum: count,
  aiCrittersNum: count,
  /** How long the hiders have to escape; 0 is no limit. */
  gameTime: ms,
});

/** 1: the player hides. 2: the player hunts. */
export const mode = rowsById(row);
