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

  /** Answers whether the player's character can't act now, and says why. */
  protected refuses(refusal: string): boolean {
    const { hindrance } = this.orders;
    if (hindrance) this.match.screens.showTips(`${refusal}：${hindrance}`);
    return hindrance !== undefined;
  }
}
