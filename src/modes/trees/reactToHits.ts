import { BeenHitCondition } from "../../ai/conditions/BeenHitCondition.ts";
import { LastHitSkillCondition } from "../../ai/conditions/LastHitSkillCondition.ts";
import { ResetTargetsAction } from "../../ai/states/ResetTargetsAction.ts";
import { skillClasses } from "../../framework/records/skillClasses.ts";
import type { BTSequence } from "../../framework/tree/BTSequence.ts";
import { firstOf } from "./firstOf.ts";
import { inTurn } from "./inTurn.ts";

/** What strikes hiders: skills of catchers, and blows of catchers, creatures and puppets. */
const AGAINST_HIDERS = [
  201, 203, 205, 200101, 200201, 200301, 200401, 200501, 200601, 200801, 300101, 300201, 300301, 300401, 300501, 300601, 300801,
  800101, 800201, 800301, 800401, 800501, 800601, 800701, 800801, 800901, 801001, 801101, 801201, 801301, 801401, 801501, 801601,
];
/** What strikes creatures: props. */
const AGAINST_CREATURES = [30303, 30301, 30302, 30304];

/** Lets go of everything and reels. */
export function reactToHits(who: "hider" | "creature"): BTSequence {
  const reactions = (who === "hider" ? AGAINST_HIDERS : AGAINST_CREATURES).flatMap((id) => {
    const Reaction = skillClasses.reaction(id);
    return Reaction ? [new Reaction(new LastHitSkillCondition(id))] : [];
  });
  return inTurn(new BeenHitCondition(), [new ResetTargetsAction(), firstOf(null, reactions)]);
}
