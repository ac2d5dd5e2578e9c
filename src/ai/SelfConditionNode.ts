import type { GameEntity } from "../framework/entity/GameEntity.ts";
import type { MatchServices } from "../framework/match/MatchServices.ts";
import type { BTDatabase } from "../framework/tree/BTDatabase.ts";
import { BTPrecondition } from "../framework/tree/BTPrecondition.ts";

/** Base class of conditions about a character. */
export abstract class SelfConditionNode extends BTPrecondition {
  entity!: GameEntity;

  override activate(database: BTDatabase): void {
    super.activate(database);
    this.entity = database.getDataByName("SelfEntity")!;
  }

  protected get match(): MatchServices {
    return this.entity.match;
  }
}
