import type { GameEntity } from "../framework/entity/GameEntity.ts";
import type { MatchServices } from "../framework/match/MatchServices.ts";
import type { BTDatabase } from "../framework/tree/BTDatabase.ts";
import { ActionNode } from "./ActionNode.ts";

/** An action of a character. */
export abstract class RoleActionNode extends ActionNode {
  entity!: GameEntity;
  /** The player's own character. */
  mainRole: GameEntity | undefined;

  override activate(database: BTDatabase): void {
    super.activate(database);
    this.entity = database.getDataByName("SelfEntity")!;
    this.mainRole = database.getDataByName("MainRoleEntity") ?? undefined;
  }

  isMainRole(): boolean {
    return this.entity.id === this.mainRole?.id;
  }

  protected get match(): MatchServices {
    return this.entity.match;
  }
}
