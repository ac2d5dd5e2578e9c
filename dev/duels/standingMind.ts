/*
 * Builds the tree that a duel hands to its target and its puppet in place of their usual
 * behaviour. The type of the character picks one of two shapes: hiders can fall, be stunned, be
 * towed and leave the match, while others only react and use skills. Both end in standing still.
 */
import { CheckFlagCondition } from "../../src/ai/conditions/CheckFlagCondition.ts";
import { DeadCondition } from "../../src/ai/conditions/DeadCondition.ts";
import { FallDownCondition } from "../../src/ai/conditions/FallDownCondition.ts";
import { HasBuffCondition } from "../../src/ai/conditions/HasBuffCondition.ts";
import { DownedCrawlAction } from "../../src/ai/falling/DownedCrawlAction.ts";
import { StandStillAction } from "../../src/ai/StandStillAction.ts";
import { LeaveMatchAction } from "../../src/ai/states/LeaveMatchAction.ts";
import { StunAction } from "../../src/ai/states/StunAction.ts";
import { EntityType } from "../../src/framework/entity/EntityType.ts";
import type { GameEntity } from "../../src/framework/entity/GameEntity.ts";
import { BuffId } from "../../src/framework/records/BuffId.ts";
import type { BTNode } from "../../src/framework/tree/BTNode.ts";
import { firstOf } from "../../src/modes/trees/firstOf.ts";
import { obeyCatcher } from "../../src/modes/trees/obeyCatcher.ts";
import { reactToHits } from "../../src/modes/trees/reactToHits.ts";
import { useCatcherSkill } from "../../src/modes/trees/useCatcherSkill.ts";

/** Lies where the hider has fallen, and moves only when it is towed. */
class LieStillAction extends DownedCrawlAction {
  /**
   * The empty body returns undefined, which leaves the inherited crawl without a place to head
   * for.
   */
  protected override goal(): undefined {}
}

/** Behaviour tree of a character that reacts to hits, carries out orders, and otherwise stands still. */
export function standingMind({ roleData }: GameEntity): BTNode {
  const { type } = roleData;
  // Catchers, creatures and puppets take this branch. A monster gets three children, with its
  // reaction to hits ahead of the skills; any other type here gets two.
  if (type !== EntityType.Player) {
    const reactions = type === EntityType.Monster ? [reactToHits("creature")] : [];
    return firstOf(null, [...reactions, useCatcherSkill(roleData.monsterSkin), new StandStillAction()]);
  }
  // Keep the order, with the most pressing state first: death precedes hits, stun and falling. The
  // last node has no condition and serves as the fallback, so nothing placed after it would get a
  // turn.
  return firstOf(null, [
    new LeaveMatchAction(new DeadCondition()),
    reactToHits("hider"),
    new StunAction(new HasBuffCondition(BuffId.Stunned)),
    new LieStillAction(new FallDownCondition()),
    obeyCatcher(new StandStillAction(new CheckFlagCondition())),
    new StandStillAction(),
  ]);
}
