/*
 * Takes the hider out of its own control while it has the Controlled buff. The caller passes the
 * node for leaving the hide point, as computer and player hiders use different actions for it.
 */
import { DatabaseCondition } from "../../ai/conditions/DatabaseCondition.ts";
import { FollowTargetAction } from "../../ai/control/FollowTargetAction.ts";
import { ResetTargetsAction } from "../../ai/states/ResetTargetsAction.ts";
import { BuffId } from "../../framework/records/BuffId.ts";
import type { BTNode } from "../../framework/tree/BTNode.ts";
import type { BTPrioritySelector } from "../../framework/tree/BTPrioritySelector.ts";
import { firstOf } from "./firstOf.ts";
import { inTurn } from "./inTurn.ts";

/** Comes out of the hide point, and follows the catcher. */
export function obeyCatcher(comeOut: BTNode): BTPrioritySelector {
  // The passed node needs a condition that ends, or following would not get its turn. Old targets
  // are reset before following starts.
  return firstOf(new DatabaseCondition(BuffId.Controlled), [
    comeOut,
    inTurn(null, [new ResetTargetsAction(), new FollowTargetAction()]),
  ]);
}
