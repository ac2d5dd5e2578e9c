import * as v from "valibot";
import { count, id, ids, ms, picture, sound } from "./fields.ts";
import { rowsById } from "./rowsById.ts";

const row = v.strictObject({
  id,
  skillShowName: v.string(),
  skillIcon: picture,
  skillPresentation: v.string(),

  /** Clips for standing and sneaking, and for the gesture after a hit. */
  skillAction: v.string(),
  skillAction_Squat: v.string(),
  complementaryAction: v.string(),

  /** Wind-up before the clip. */
  attackForwardTime: ms,
  /** Time in the clip at which the skill takes effect. */
  operantTime: ms,
  /** Length of the clip. */
  skillActionTime: v.number(),
  /** Time from the start of the clip to the end of the use. Missing: the length of the clip */
  useTime: v.optional(ms),
  /** Recovery after the clip. */
  attackbackTime: ms,
  cdTime: ms,
  /** Time after its use in which a computer hider ignores hunters. Missing: 0 */
  calmTime: v.optional(ms),
  /** Duration of the victim's hit reaction. */
  hitActionTime: ms,
  /** Delay from the hit to damage and buffs. */
  resultDelayTime: ms,
  /** Delays of the release effect and the perform effect. */
  effectDelayTime: ms,
  performEffectDelayTime: ms,

  /** Hit area: radius in metres, full angle in degrees, and distance of its apex ahead. */
  tiggerDistance: v.number(),
  tiggerAngle: v.number(),
  tiggerAnchorExcursionZ: v.number(),
  /** Difference in height from which it misses, in metres. Missing: reaches any height */
  hitHeight: v.optional(v.number()),
  /** Range in which computer catchers use the skill: metres, and degrees to each side. */
  predictionHitDistance: v.number(),
  predictionHitAngle: v.number(),
  /** Weight in the choice of a skill. */
  usePriorityDefineWeight: v.number(),

  /** Dash of the attacker: distance in metres, duration in ticks. */
  skillSlidingDistance: v.number(),
  skillSlidingTime: count,
  /** Knockback of the victim, in equal units. */
  hitlSlidingDistance: v.number(),
  hitlSlidingTime: count,

  attackSound: sound,
  attackSoundDelayTime: ms,
  hitSound: sound,
  latterSound: sound,
  latterSoundDelayTime: ms,
  effectSoundOfProp_start: sound,
  effectSoundOfProp_End: sound,

  /** Prefabs. */
  releaseEffect: v.string(),
  performEffect: v.string(),
  hitEffect: v.string(),

  effectID: ids,
  /** Buffs for the victim, and for the attacker. */
  buffID: ids,
  selfBuffID: ids,
  bulletID: ids,
});

/** Skills, attacks and uses of props. Times are in ms. */
export const skill = rowsById(row);

export type SkillRow = v.InferOutput<typeof row>;
