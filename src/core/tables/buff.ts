import * as v from "valibot";
import { id, ids, ms, picture, sound } from "./fields.ts";
import { rowsById } from "./rowsById.ts";

const row = v.strictObject({
  id,
  /** Category and name, separated by "-". */
  buffName: v.string(),
  /** Key in the table `effectControl`. */
  buffType: id,
  /** Source: 0 own skills and props, 1 curses of a catcher, 2 other actions of a catcher */
  buffStateType: v.picklist([0, 1, 2]),
  /** In ms; -1: until it is removed */
  buffDuration: v.pipe(v.number(), v.integer(), v.minValue(-1)),
  buffIntervalTime: ms,
  /** Whether it takes effect at once instead of after the first interval. */
  buffWorkingAtFirstTime: v.boolean(),
  /** Whether it ends when its bearer falls. */
  isCollapseRemove: v.boolean(),
  createEffectID: ids,
  /** Empty: not shown */
  icon: picture,
  /** Clip of the bearer while it lasts. */
  continueAction: v.string(),
  buffEndSound: sound,
  /** Unused so far. */
  buffStartSound: sound,
  /** Prefabs. */
  buffStartEffect: v.string(),
  specialEffects: v.string(),
  buffEndEffect: v.string(),
});

/** Times are in ms. */
export const buff = rowsById(row);

export type BuffRow = v.InferOutput<typeof row>;
