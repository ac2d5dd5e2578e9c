import type { GameEntity } from "../framework/entity/GameEntity.ts";
import type { MatchServices } from "../framework/match/MatchServices.ts";
import { ActionNode } from "./ActionNode.ts";

/** An action of a character. */
export abstract class RoleActionNode extends ActionNode {
  private readonly self = this.slot("SelfEntity");
  private readonly player = this.slot("MainRoleEntity");

  get entity(): GameEntity {
    return this.self.value!;
  }

  /** The player's own character. */
  get mainRole(): GameEntity | undefined {
    return this.player.value;
  }

  isMainRole(): boolean {
    return this.entity.id === this.mainRole?.id;
  }

  protected get match(): MatchServices {
    return this.entity.match;
  }
}
