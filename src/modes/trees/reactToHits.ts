/*
 * Builds the reaction to a hit from a table that maps skills to reaction nodes. Hiders have one
 * table and creatures another.
 */
import { BeenHitCondition } from "../../ai/conditions/BeenHitCondition.ts";
import { LastHitSkillCondition } from "../../ai/conditions/LastHitSkillCondition.ts";
import { ResetTargetsAction } from "../../ai/states/ResetTargetsAction.ts";
import type { BTSequence } from "../../framework/tree/BTSequence.ts";
import { weaponHits } from "../../skills/reactions/weaponHits.ts";
import { hiderHits } from "../../skills/reactions/hiderHits.ts";
import { firstOf } from "./firstOf.ts";
import { inTurn } from "./inTurn.ts";

/** Cancels all tasks, and reels. */
export function reactToHits(who: "hider" | "creature"): BTSequence {
  // The keys of an object are strings, so they are turned back into numbers for the comparison
  // with the last skill that hit.
  const { reactions } = who === "hider" ? hiderHits : weaponHits;
  const nodes = Object.entries(reactions).map(
    ([skill, Reaction]) => new Reaction(new LastHitSkillCondition(Number(skill))),
  );
  // The reset comes first, so that the reaction doesn't start with old targets.
  return inTurn(new BeenHitCondition(), [new ResetTargetsAction(), firstOf(null, nodes)]);
}
