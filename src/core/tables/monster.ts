import * as v from "valibot";
import { ids, picture, sixGrades } from "./fields.ts";
import { fighter } from "./fighter.ts";
import { rowsById } from "./rowsById.ts";

/** Only catchers that a player can choose stand in the catalogue. */
const catalogue = {
  choiceIcon: picture,
  roleCardImg: picture,
  /** Name on the card of an owned catcher, and of one not owned yet. */
  roleCardYellowName: picture,
  roleCardRedName: picture,

  skillIcon: picture,
  skillName: v.string(),
  /** A "*" stands for the seconds that the skill lasts. */
  skillText: v.string(),

  propertyText_orientation: v.string(),
  propertyText_gender: v.string(),
  propertyText_title: v.string(),
  propertyText_nation: v.string(),
  propertyText_homeCourt: v.string(),
  propertyText_race: v.string(),
  propertyText_order: v.string(),
  propertyText_totems: v.string(),
  propertyText_interest: v.string(),
  propertyText_summon: v.string(),
  propertyText_summonName: v.string(),
  propertyText_background: v.string(),
  /** In the order of `hunterDimensionsNoun`. */
  propertyDimension: sixGrades,
};

const row = v.strictObject({
  ...fighter,
  /** Skins of this monster, the first one its own. */
  skinID: v.pipe(ids, v.minLength(1)),
  /** Metres a second: catchers and their creatures run, puppets walk. */
  runSpeed: v.number(),
  walkSpeed: v.number(),
  /** Strength with which it drags a hider. */
  tractionRatio1: v.number(),

  /** Clip of the walking monster. */
  moveAction: v.string(),
  act_standby: v.string(),
  /** Clip with which a puppet gets up. */
  act_rise: v.optional(v.string()),
  /** Seconds until a called creature leaves again; 0: stays. */
  survivalTime: v.number(),
  ...v.partial(v.object(catalogue)).entries,
});

/** Catchers (20xx), the creatures that they call (30xx), and the puppets that hiders become (40xx). */
export const monster = rowsById(row);

export type MonsterRow = v.InferOutput<typeof row>;
