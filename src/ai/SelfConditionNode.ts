import type { GameEntity } from "../framework/entity/GameEntity.ts";
import type { MatchServices } from "../framework/match/MatchServices.ts";
import { BTPrecondition } from "../framework/tree/BTPrecondition.ts";

/** A question about a character. */
export abstract class SelfConditionNode extends BTPrecondition {
  private readonly self = this.slot("SelfEntity");

  get entity(): GameEntity {
    return this.self.value!;
  }

  protected get match(): MatchServices {
    return this.entity.match;
  }
}
