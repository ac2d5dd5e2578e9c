import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { FollowAction } from "../walking/FollowAction.ts";

/** Stays beside whom it has chosen to tow until it can. */
export class BossMoveAction extends FollowAction {
  protected override readonly distance = { stop: 0.6, turn: 0.05 };
  private readonly chosen = this.slot("pretracTarget");

  protected override leader(): GameEntity | undefined {
    return this.chosen.value;
  }
}
