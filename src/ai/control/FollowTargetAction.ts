import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { FollowAction } from "../walking/FollowAction.ts";
import type { WalkStyle } from "../walking/walkPathStep.ts";

const PUPPET_WALK = { name: "puppet_walk", time: 1333, loop: true };

/** A controlled hider follows its catcher. */
export class FollowTargetAction extends FollowAction {
  protected override readonly distance = { stop: 2.5, turn: 1.8 };
  private readonly master = this.slot("BeControlByTarget");

  protected override leader(): GameEntity | undefined {
    return this.master.value;
  }

  protected override style(): WalkStyle {
    return { clip: PUPPET_WALK };
  }
}
