import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { Match } from "../../world/Match.ts";
import { PlayerOrders } from "./PlayerOrders.ts";

/** Some of the match screen's buttons, and what they tell the player's character to do. */
export abstract class PlayerButtons {
  protected readonly orders: PlayerOrders;

  constructor(
    protected readonly match: Match,
    protected readonly player: GameEntity,
  ) {
    this.orders = new PlayerOrders(player);
  }

  /** Answers whether the player's character can't act now, and then says so. */
  protected refuses(refusal: string): boolean {
    const { canAct } = this.orders;
    if (!canAct) this.match.screens.showTips(refusal);
    return !canAct;
  }
}
