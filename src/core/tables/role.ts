import * as v from "valibot";
import { id, ids, ms, picture, sixGrades, sound } from "./fields.ts";
import { fighter } from "./fighter.ts";
import { rowsById } from "./rowsById.ts";

const row = v.strictObject({
  ...fighter,
  /** Skins of this character, the first one its own. */
  skinID: v.pipe(ids, v.minLength(1)),
  /** Stands in the catalogue and can be played. */
  ifBeRole: v.boolean(),
  /** 1 assault, 2 scout, 3 tank, 4 medic, 5 support. */
  career: v.picklist([1, 2, 3, 4, 5]),
  /** The monster that this character becomes when its soul is gone. */
  puppetID: v.optional(id),

  /** Metres a second, like the next two. */
  walkSpeed: v.number(),
  sneakSpeed: v.number(),
  crawlSpeed: v.number(),
  /** Factor on the own speed while a catcher drags this character. */
  tractionRatio1: v.number(),

  /** Seconds in a hide point before air runs out. */
  breathHoldTime: v.number(),
  gaspInHidingVoice: sound,
  /** Seconds that rescuing a team-mate takes. */
  rescueTime: v.number(),
  /** Length of the clip played meanwhile, in ms. */
  rescueActTime: ms,
  /** Cry of a hider who goes down. */
  fallSound: sound,

  /** Clip of the running character. */
  moveAction: v.string(),
  act_standby: v.string(),
  /** Seconds until a called helper leaves again; 0: stays. */
  survivalTime: v.number(),

  choiceIcon: picture,
  orientIcon: picture,
  propertyIcon_orientation: picture,
  roleCardImg: picture,
  /** Name on the card of an owned character, and of one not owned yet. */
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

/** Hiders, and the helper that one of them can call. */
export const role = rowsById(row);

export type RoleRow = v.InferOutput<typeof row>;
