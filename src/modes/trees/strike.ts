/*
 * Makes the two chase groups that catchers and creatures share. They come back as a list, so a
 * caller can spread them among its own children or put them under a condition of its own.
 */
import { ChaseTargetAction } from "../../ai/catcher/ChaseTargetAction.ts";
import { MonsterMoveAction } from "../../ai/catcher/MonsterMoveAction.ts";
import { MoveToPreReleaseAction } from "../../ai/catcher/MoveToPreReleaseAction.ts";
import { MoveToSkillPointAction } from "../../ai/catcher/MoveToSkillPointAction.ts";
import { AttackRangeCondition } from "../../ai/conditions/AttackRangeCondition.ts";
import { ChooseSkillCondition } from "../../ai/conditions/ChooseSkillCondition.ts";
import { HatredTargetValidCondition } from "../../ai/conditions/HatredTargetValidCondition.ts";
import { PreReleaseRangeCondition } from "../../ai/conditions/PreReleaseRangeCondition.ts";
import type { BTPrioritySelector } from "../../framework/tree/BTPrioritySelector.ts";
import { firstOf } from "./firstOf.ts";

/** Chases and strikes the target, and stays near it while all skills cool down. */
export function strike(): BTPrioritySelector[] {
  // The first group needs a skill to choose, the second just a valid target, so their order puts
  // attacking before staying near. In both, the unconditional move is last as the fallback.
  return [
    firstOf(new ChooseSkillCondition(), [
      new MoveToPreReleaseAction(new PreReleaseRangeCondition()),
      new ChaseTargetAction(),
    ]),
    firstOf(new HatredTargetValidCondition(), [
      new MoveToSkillPointAction(new AttackRangeCondition()),
      new MonsterMoveAction(),
    ]),
  ];
}
