import * as v from "valibot";
import { count, id, ids, picture, sound } from "./fields.ts";

/** Fields of all skins. */
export const skin = {
  id,
  /** Name of the character. */
  name: v.string(),
  /** Name of the model file without its extension. */
  model: v.string(),
  /** Special skills. The first one is on the skill button. */
  skillID: ids,
  hitSound: sound,

  /** Pictures in the match, at matchmaking, in the list of hiders, and full length. */
  headIconGameing: picture,
  headIconMapping: picture,
  countIcon: picture,
  verticalDrawing: picture,

  /** Whether it can be tried for a video. */
  adTryOut: v.boolean(),
  /** Fragments for a match with a trial by video, and with a trial card. */
  adTryOutRewardNum: count,
  ticketTryOutRewardNum: count,
};
