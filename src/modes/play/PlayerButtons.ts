import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { Match } from "../../world/Match.ts";
import { PlayerOrders } from "./PlayerOrders.ts";

/** Some of the match screen's buttons, and what they tell the player's character to do. */
export abstract class PlayerButtons {
  protected readonly orders: PlayerOrders;
  /** The last press by who reeled. */
  private waiting: (() => void) | undefined;

  constructor(
    protected readonly match: Match,
    protected readonly player: GameEntity,
  ) {
    this.orders = new PlayerOrders(player);
  }

  /** Who reels does it as soon as they stand. Answers whether it waits for that. */
  protected waitsToStand(act: () => void): boolean {
    if (!this.orders.isReeling) return false;
    this.waiting = act;
    matchTimer.frameLoop(1, this, this.carryOut);
    return true;
  }

  private carryOut(): void {
    if (this.orders.isReeling) return;
    matchTimer.clear(this, this.carryOut);
    this.waiting?.();
    this.waiting = undefined;
  }

  /** Answers whether the player's character can't act now, and says why. */
  protected refuses(refusal: string): boolean {
    const { hindrance } = this.orders;
    if (hindrance) this.match.screens.showTips(`${refusal}：${hindrance}`);
    return hindrance !== undefined;
  }
}
