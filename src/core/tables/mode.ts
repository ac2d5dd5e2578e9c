import * as v from "valibot";
import { count, id } from "./fields.ts";
import { rowsById } from "./rowsById.ts";

const row = v.strictObject({
  id,
  modeName: v.string(),
  /** Computer players: hiders, catchers, called creatures. */
  aiRoleNum: count,
  aiBossNum: count,
  aiCrittersNum: count,
});

/** 1: the player hides. 2: the player hunts. */
export const mode = rowsById(row);

export type ModeRow = v.InferOutput<typeof row>;
