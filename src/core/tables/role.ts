import * as v from "valibot";
import { id, ids, ms, picture, sixGrades, sound } from "./fields.ts";
import { fighter } from "./fighter.ts";
import { rowsById } from "./rowsById.ts";

const row = v.strictObject({
  ...fighter,
  /** Skins; the first one is the default. */
  skinID: v.pipe(ids, v.minLength(1)),
  /** Whether it is in the catalogue and playable. */
  ifBeRole: v.boolean(),
  /** 1: assault, 2: scout, 3: tank, 4: medic, 5: support */
  career: v.picklist([1, 2, 3, 4, 5]),
  /** Puppet that this character becomes. */
  puppetID: v.optional(id),

  /** Speeds in m/s. */
  walkSpeed: v.number(),
  sneakSpeed: v.number(),
  crawlSpeed: v.number(),
  /** Factor for the speed while a catcher drags the character. */
  tractionRatio1: v.number(),

  /** Time in a hide point until the air runs out, in seconds. */
  breathHoldTime: v.number(),
  gaspInHidingVoice: sound,
  /** Time to rescue a friend, in seconds. */
  rescueTime: v.number(),
  /** Length of the rescue clip in ms. */
  rescueActTime: ms,
  /** Cry when falling. */
  fallSound: sound,

  /** Movement clip. */
  moveAction: v.string(),
  act_standby: v.string(),
  /** Lifetime of a called helper in seconds; 0: unlimited */
  survivalTime: v.number(),

  choiceIcon: picture,
  orientIcon: picture,
  propertyIcon_orientation: picture,
  roleCardImg: picture,
  /** Name on the card of an owned, and of a missing character. */
  roleCardYellowName: picture,
  roleCardRedName: picture,

  propertyText_orientation: v.string(),
  propertyText_profession: v.string(),
  propertyText_age: v.string(),
  propertyText_height: v.string(),
  propertyText_weight: v.string(),
  propertyText_birthday: v.string(),
  propertyText_bloodType: v.string(),
  propertyText_constellation: v.string(),
  propertyText_background: v.string(),
  /** In the order of `hiderDimensionsNoun`. */
  propertyDimension: sixGrades,
});

/** Hiders and the callable helper. */
export const role = rowsById(row);

export type RoleRow = v.InferOutput<typeof row>;
