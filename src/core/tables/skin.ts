import * as v from "valibot";
import { count, id, ids, picture, sound } from "./fields.ts";

/** Fields of every skin, whoever wears it. */
export const skin = {
  id,
  /** Name of the character. */
  name: v.string(),
  /** Model file without its ending. */
  model: v.string(),
  /** Special skills; the first one is on the skill button. */
  skillID: ids,
  hitSound: sound,

  /** In the match, at matchmaking, in the count of hiders, and full length. */
  headIconGameing: picture,
  headIconMapping: picture,
  countIcon: picture,
  verticalDrawing: picture,

  /** Can be tried for a video. */
  adTryOut: v.boolean(),
  /** Fragments for a match played on such a trial, and on a trial card. */
  adTryOutRewardNum: count,
  ticketTryOutRewardNum: count,
};
