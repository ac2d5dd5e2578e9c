import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { Match } from "../../world/Match.ts";
import { PlayerOrders } from "./PlayerOrders.ts";

/** Base class for groups of the match screen's buttons. */
export abstract class PlayerButtons {
  protected readonly orders: PlayerOrders;

  constructor(
    protected readonly match: Match,
    protected readonly player: GameEntity,
  ) {
    this.orders = new PlayerOrders(player);
  }

  /** Shows a message if the player's character can't act now. Returns whether it can't. */
  protected refuses(refusal: string): boolean {
    const { canAct } = this.orders;
    if (!canAct) this.match.screens.showTips(refusal);
    return !canAct;
  }
}
