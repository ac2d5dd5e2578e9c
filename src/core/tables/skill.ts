import * as v from "valibot";
import { count, id, ids, ms, picture, sound } from "./fields.ts";
import { rowsById } from "./rowsById.ts";

const row = v.strictObject({
  id,
  skillShowName: v.string(),
  skillIcon: picture,
  skillPresentation: v.string(),
  /** Clip of who stands and of who sneaks, and the gesture after a hit. */
  skillAction: v.string(),
  skillAction_Squat: v.string(),
  complementaryAction: v.string(),

  /** Wind-up before the clip starts. */
  attackForwardTime: ms,
  /** When in the clip the skill takes effect. */
  operantTime: ms,
  /** Length of the clip. */
  skillActionTime: v.number(),
  /** Rest after the clip. */
  attackbackTime: ms,
  cdTime: ms,
  /** How long who is hit reels. */
  hitActionTime: ms,
  /** From the hit until damage and buffs arrive. */
  resultDelayTime: ms,
  /** Until the release effect and the perform effect show. */
  effectDelayTime: ms,
  performEffectDelayTime: ms,

  /** Whom the skill reaches: metres, width of the sector in degrees, and how far ahead its tip lies. */
  tiggerDistance: v.number(),
  tiggerAngle: v.number(),
  tiggerAnchorExcursionZ: v.number(),
  /** Whom a computer catcher thinks it can reach: metres, and degrees to either side. */
  predictionHitDistance: v.number(),
  predictionHitAngle: v.number(),
  /** Weight in the choice among skills. */
  usePriorityDefineWeight: v.number(),

  /** The leap of who strikes: metres, and ticks of 1/60 s. */
  skillSlidingDistance: v.number(),
  skillSlidingTime: count,
  /** The push of who is hit, in the same units. */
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
  /** Buffs for who is hit, and for who strikes. */
  buffID: ids,
  selfBuffID: ids,
  bulletID: ids,
});

/** Skills, attacks and uses of props. Times are in ms. */
export const skill = rowsById(row);

export type SkillRow = v.InferOutput<typeof row>;
