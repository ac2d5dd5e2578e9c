import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { FollowAction } from "../walking/FollowAction.ts";
import type { WalkStyle } from "../walking/walkPathStep.ts";

/** A called robot runs to its catcher. */
export class RobotFollowAction extends FollowAction {
  protected override readonly distance = { stop: 2, turn: 1 };
  private readonly catcher = this.slot("RobotFollowBoss");

  protected override leader(): GameEntity | undefined {
    return this.catcher.value;
  }

  protected override style(): WalkStyle {
    return { aniSpeed: this.entity.getRoleActAnimatorSpeed(this.entity.getSpeed(), true) };
  }
}
