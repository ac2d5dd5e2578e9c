import * as v from "valibot";
import { ids, picture, sixGrades } from "./fields.ts";
import { fighter } from "./fighter.ts";
import { rowsById } from "./rowsById.ts";

/** Fields of playable catchers. */
const catalogue = {
  choiceIcon: picture,
  roleCardImg: picture,
  /** Name on the card of an owned, and of a missing catcher. */
  roleCardYellowName: picture,
  roleCardRedName: picture,

  skillIcon: picture,
  skillName: v.string(),
  /** "*" is replaced by the duration of the skill in seconds. */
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
  /** Skins; the first one is the default. */
  skinID: v.pipe(ids, v.minLength(1)),
  /** In m/s. Catchers and creatures run, puppets walk. */
  runSpeed: v.number(),
  walkSpeed: v.number(),
  /** Strength for dragging hiders. */
  tractionRatio1: v.number(),

  /** Movement clip. */
  moveAction: v.string(),
  act_standby: v.string(),
  /** Clip for a puppet that rises. */
  act_rise: v.optional(v.string()),
  /** Lifetime of a called creature in seconds; 0: unlimited */
  survivalTime: v.number(),
  ...v.partial(v.object(catalogue)).entries,
});

/** Catchers (20xx), their creatures (30xx) and puppets (40xx). */
export const monster = rowsById(row);

export type MonsterRow = v.InferOutput<typeof row>;
