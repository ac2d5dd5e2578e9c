/*
 * Builds the tree of the catcher that the player steers. It has no goals of its own: buttons and
 * stick set the conditions, and the order settles which input wins when several apply.
 */
import { CallEntityAction } from "../../ai/catcher/CallEntityAction.ts";
import { InputActiveCondition } from "../../ai/conditions/InputActiveCondition.ts";
import { StandInputCondition } from "../../ai/conditions/StandInputCondition.ts";
import { InputMoveAction } from "../../ai/player/InputMoveAction.ts";
import { InputStanceAction } from "../../ai/player/InputStanceAction.ts";
import type { SkinMonsterRow } from "../../core/tables/skinMonster.ts";
import type { BTPrioritySelector } from "../../framework/tree/BTPrioritySelector.ts";
import { firstOf } from "./firstOf.ts";
import { holds } from "./holds.ts";
import { useCatcherSkill } from "./useCatcherSkill.ts";

/** Tree of the player's catcher, which follows the buttons and the stick. */
export function playerCatcherTree(skin: SkinMonsterRow): BTPrioritySelector {
  // A skill or a call goes before moving, so the stick can't break it off. The stance gets its
  // turn while the stick is idle.
  return firstOf(null, [
    useCatcherSkill(skin),
    new CallEntityAction(holds("CallEntity")),
    new InputMoveAction(new InputActiveCondition()),
    new InputStanceAction(new StandInputCondition()),
  ]);
}
