/*
 * Builds the catcher's tree for the guided match. Unlike the ordinary computer catcher it has no
 * search, towing or calling, and it patrols with PatrolPathAction. The order lets a standby flag
 * in the tree's database hold it in place.
 */
import { LockAttackTargetAction } from "../../ai/catcher/LockAttackTargetAction.ts";
import { MonsterMoveAction } from "../../ai/catcher/MonsterMoveAction.ts";
import { PatrolPathAction } from "../../ai/catcher/PatrolPathAction.ts";
import { ScareAction } from "../../ai/catcher/ScareAction.ts";
import { HatredTargetValidCondition } from "../../ai/conditions/HatredTargetValidCondition.ts";
import { HiddenPlayerTargetCondition } from "../../ai/conditions/HiddenPlayerTargetCondition.ts";
import { LockedTargetCondition } from "../../ai/conditions/LockedTargetCondition.ts";
import { NoHatredTargetCondition } from "../../ai/conditions/NoHatredTargetCondition.ts";
import { StandStillAction } from "../../ai/StandStillAction.ts";
import type { SkinMonsterRow } from "../../core/tables/skinMonster.ts";
import { BTDataEquals } from "../../framework/tree/BTDataEquals.ts";
import type { BTPrioritySelector } from "../../framework/tree/BTPrioritySelector.ts";
import { firstOf } from "./firstOf.ts";
import { useCatcherSkill } from "./useCatcherSkill.ts";

/** Tree of the catcher in the guided match. */
export function guidedCatcherTree(skin: SkinMonsterRow): BTPrioritySelector {
  // While MonsterStandBy equals true, standing still keeps the turn from the chase and the patrol
  // below it. The skill, the locked target and the scare stand above, so they still run during
  // standby.
  return firstOf(null, [
    useCatcherSkill(skin),
    new LockAttackTargetAction(new LockedTargetCondition()),
    new ScareAction(new HiddenPlayerTargetCondition()),
    new StandStillAction(new BTDataEquals("MonsterStandBy", true)),
    new MonsterMoveAction(new HatredTargetValidCondition()),
    new PatrolPathAction(new NoHatredTargetCondition()),
  ]);
}
