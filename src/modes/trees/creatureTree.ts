/*
 * Builds the tree for creatures and puppets, which differ in one child: the reaction to hits. The
 * rest is a shorter catcher list without calling or towing, in which a chosen skill goes before
 * the chase and patrol is the last resort.
 */
import { PatrolAction } from "../../ai/catcher/PatrolAction.ts";
import { ScareAction } from "../../ai/catcher/ScareAction.ts";
import { SearchAction } from "../../ai/catcher/SearchAction.ts";
import { HiddenPlayerTargetCondition } from "../../ai/conditions/HiddenPlayerTargetCondition.ts";
import { LostTrackCondition } from "../../ai/conditions/LostTrackCondition.ts";
import { NoHatredTargetCondition } from "../../ai/conditions/NoHatredTargetCondition.ts";
import type { SkinMonsterRow } from "../../core/tables/skinMonster.ts";
import type { BTPrioritySelector } from "../../framework/tree/BTPrioritySelector.ts";
import { firstOf } from "./firstOf.ts";
import { reactToHits } from "./reactToHits.ts";
import { strike } from "./strike.ts";
import { useChosenSkill } from "./useChosenSkill.ts";

/** What a creature does, the most urgent first. Puppets don't reel from hits. */
export function creatureTree({ normalAttack }: SkinMonsterRow, kind: "creature" | "puppet"): BTPrioritySelector {
  // For a puppet the first spread is empty, so scaring moves to the top. The creature's list has 7
  // children and the puppet's 6, as strike adds two.
  return firstOf(null, [
    ...(kind === "creature" ? [reactToHits("creature")] : []),
    new ScareAction(new HiddenPlayerTargetCondition()),
    useChosenSkill("SelSkill", normalAttack),
    ...strike(),
    new SearchAction(new LostTrackCondition()),
    new PatrolAction(new NoHatredTargetCondition()),
  ]);
}
