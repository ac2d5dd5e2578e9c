import type { GameEntity } from "../framework/entity/GameEntity.ts";
import { GlobalSystem } from "./GlobalSystem.ts";

interface VisionOrder {
  entity: GameEntity;
  target: GameEntity;
  look: (target: GameEntity) => void;
}

/** Queue of ray casts between characters. It handles one pair a tick, the oldest first. */
export class VisionSystem extends GlobalSystem {
  private readonly orders: VisionOrder[] = [];

  hasOrder(entity: GameEntity, target: GameEntity): boolean {
    return this.placeOf(entity, target) >= 0;
  }

  /** A pair that is already in the queue keeps its place. */
  addOrders(entity: GameEntity, target: GameEntity, look: (target: GameEntity) => void): void {
    if (!this.hasOrder(entity, target)) this.orders.push({ entity, target, look });
  }

  removeOrder(entity: GameEntity, target: GameEntity): void {
    const place = this.placeOf(entity, target);
    if (place >= 0) this.orders.splice(place, 1);
  }

  override update(): void {
    const order = this.orders.shift();
    order?.look(order.target);
  }

  private placeOf(entity: GameEntity, target: GameEntity): number {
    return this.orders.findIndex((order) => order.entity === entity && order.target === target);
  }
}
