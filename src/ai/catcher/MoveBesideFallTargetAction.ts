import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { FollowAction } from "../walking/FollowAction.ts";

/** Stays near a fallen hider. @agreed */
export class MoveBesideFallTargetAction extends FollowAction {
  protected override readonly distance = { stop: 0.6, turn: 0.05 };
  private readonly fallen = this.slot("fallTarget");

  protected override leader(): GameEntity | undefined {
    return this.fallen.value;
  }
}
