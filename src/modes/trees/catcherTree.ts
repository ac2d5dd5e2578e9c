/*
 * Builds the behaviour tree of a computer catcher as one priority list. Position in the list is
 * the whole decision logic: a child gets its turn when its condition holds and nothing above it
 * can run, and one above takes over as soon as it can. Calling and skills come first, then the
 * hunt, then the handling of fallen hiders, and searching and patrolling near the end.
 */
import { BossMoveAction } from "../../ai/catcher/BossMoveAction.ts";
import { CallEntityAction } from "../../ai/catcher/CallEntityAction.ts";
import { MoveToFallTargetAction } from "../../ai/catcher/MoveToFallTargetAction.ts";
import { MoveToPreTracTargetAction } from "../../ai/catcher/MoveToPreTracTargetAction.ts";
import { MoveTotracAction } from "../../ai/catcher/MoveTotracAction.ts";
import { PatrolAction } from "../../ai/catcher/PatrolAction.ts";
import { PreTracBackOffAction } from "../../ai/catcher/PreTracBackOffAction.ts";
import { ScareAction } from "../../ai/catcher/ScareAction.ts";
import { SearchAction } from "../../ai/catcher/SearchAction.ts";
import { TractionAction } from "../../ai/catcher/TractionAction.ts";
import { CanCallEntityCondition } from "../../ai/conditions/CanCallEntityCondition.ts";
import { CanPlaySkillCondition } from "../../ai/conditions/CanPlaySkillCondition.ts";
import { ChaseHatredTargetCondition } from "../../ai/conditions/ChaseHatredTargetCondition.ts";
import { ChoosePreTracTargetCondition } from "../../ai/conditions/ChoosePreTracTargetCondition.ts";
import { FallTargetTooCloseCondition } from "../../ai/conditions/FallTargetTooCloseCondition.ts";
import { HiddenPlayerTargetCondition } from "../../ai/conditions/HiddenPlayerTargetCondition.ts";
import { LostTrackCondition } from "../../ai/conditions/LostTrackCondition.ts";
import { NoHatredTargetCondition } from "../../ai/conditions/NoHatredTargetCondition.ts";
import { PreTracTargetTooCloseCondition } from "../../ai/conditions/PreTracTargetTooCloseCondition.ts";
import { PreTractionTargetCondition } from "../../ai/conditions/PreTractionTargetCondition.ts";
import { TracTargetCondition } from "../../ai/conditions/TracTargetCondition.ts";
import type { SkinMonsterRow } from "../../core/tables/skinMonster.ts";
import type { BTPrioritySelector } from "../../framework/tree/BTPrioritySelector.ts";
import { firstOf } from "./firstOf.ts";
import { strike } from "./strike.ts";
import { useCatcherSkill } from "./useCatcherSkill.ts";

/** What a computer catcher does, the most urgent first. */
export function catcherTree(skin: SkinMonsterRow): BTPrioritySelector {
  // Moving a child changes behaviour even if its condition stays the same. Children without a
  // condition, such as BossMoveAction and MoveToFallTargetAction, are the fallback of their group
  // and must stay last in it, or they would keep the turn from their siblings. Strike stands in
  // two places: near the top under ChaseHatredTargetCondition, and at the end without it. Both
  // calls build their own nodes, so the two places share none. Search stands before patrol so that
  // a catcher that lost its prey looks there first.
  return firstOf(null, [
    new CallEntityAction(new CanCallEntityCondition()),
    useCatcherSkill(skin),
    new ScareAction(new HiddenPlayerTargetCondition()),
    firstOf(new ChaseHatredTargetCondition(), strike()),
    new TractionAction(new TracTargetCondition()),
    firstOf(new ChoosePreTracTargetCondition(), [
      firstOf(new PreTractionTargetCondition(), [
        new PreTracBackOffAction(new PreTracTargetTooCloseCondition()),
        new MoveToPreTracTargetAction(),
      ]),
      new BossMoveAction(),
    ]),
    firstOf(new CanPlaySkillCondition(), [
      new MoveTotracAction(new FallTargetTooCloseCondition()),
      new MoveToFallTargetAction(),
    ]),
    new SearchAction(new LostTrackCondition()),
    new PatrolAction(new NoHatredTargetCondition()),
    // It can't convert or tow the fallen hider yet.
    ...strike(),
  ]);
}
