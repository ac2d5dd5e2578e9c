import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { FollowAction } from "../walking/FollowAction.ts";

/** Stays near the hider that it has chosen to tow, until its skill is ready. */
export class BossMoveAction extends FollowAction {
  protected override readonly distance = { stop: 0.6, turn: 0.05 };
  private readonly chosen = this.slot("pretracTarget");

  protected override leader(): GameEntity | undefined {
    return this.chosen.value;
  }
}
