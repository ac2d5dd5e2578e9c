import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { SelfConditionNode } from "../SelfConditionNode.ts";

/** Metres from which a catcher doesn't keep anybody from drinking. */
const NEAR = 10;

/** Has a free hide point to run to. With a hunter near it finishes its drink first. */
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
    const isNear = first !== undefined && first.transform.position.distanceTo(place) < NEAR;
    return isNear && [first, second].some((catcher) => catcher?.hatredSystem.target === this.entity);
  }
}
