import * as v from "valibot";
import { id, ids, ms, picture, sound } from "./fields.ts";
import { rowsById } from "./rowsById.ts";

const row = v.strictObject({
  id,
  /** Category and name, joined by "-". */
  buffName: v.string(),
  /** Key of the table of stacking rules. */
  buffType: id,
  /** 0: own skills and props, 1: curses of a catcher, 2: other things a catcher does. */
  buffStateType: v.picklist([0, 1, 2]),
  /** -1: until something removes it. */
  buffDuration: v.pipe(v.number(), v.integer(), v.minValue(-1)),
  buffIntervalTime: ms,
  /** Works at once, not only after the first interval. */
  buffWorkingAtFirstTime: v.boolean(),
  /** Ends when its bearer goes down. */
  isCollapseRemove: v.boolean(),
  createEffectID: ids,
  /** Empty: isn't shown. */
  icon: picture,
  /** Clip that the bearer plays meanwhile. */
  continueAction: v.string(),
  buffEndSound: sound,
  /** Nothing reads it yet. */
  buffStartSound: sound,
  /** Prefabs. */
  buffStartEffect: v.string(),
  specialEffects: v.string(),
  buffEndEffect: v.string(),
});

/** Times are in ms. */
export const buff = rowsById(row);

export type BuffRow = v.InferOutput<typeof row>;
