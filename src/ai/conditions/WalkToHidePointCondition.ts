import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { SelfConditionNode } from "../SelfConditionNode.ts";

/** Distance at which a hunter counts as near, in metres. */
const HUNTER_DISTANCE = 10;

/** Whether it has a free hide point, and isn't there yet. With its hunter near it first finishes its drink. */
export class WalkToHidePointCondition extends SelfConditionNode {
  private readonly target = this.slot("TargetHidePoint");
  private readonly isThere = this.slot("ArriveAtTargetHidePoint");

  override check(): boolean {
    const { memorySystem, stateSystem } = this.entity;
    if (this.isThere.value || !memorySystem.judgeHidePoint(this.target.value)) return false;
    return !stateSystem.isDrink || !this.isHuntedNearby();
  }

  private isHuntedNearby(): boolean {
    const [first, second] = this.match.gameMgr.monsterCampEntities as (GameEntity | undefined)[];
    const place = this.entity.transform.position;
    const isNear = first !== undefined && first.transform.position.distanceTo(place) < HUNTER_DISTANCE;
    return isNear && [first, second].some((catcher) => catcher?.hatredSystem.target === this.entity);
  }
}
