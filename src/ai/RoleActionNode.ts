import type { GameEntity } from "../framework/entity/GameEntity.ts";
import type { MatchServices } from "../framework/match/MatchServices.ts";
import type { BTDatabase } from "../framework/tree/BTDatabase.ts";
import { ActionNode } from "./ActionNode.ts";

/** Base class of a character's actions. */
export abstract class RoleActionNode extends ActionNode {
  entity!: GameEntity;
  private readonly player = this.slot("MainRoleEntity");

  /** The player's character. */
  get mainRole(): GameEntity | undefined {
    return this.player.value;
  }

  override activate(database: BTDatabase): void {
    super.activate(database);
    this.entity = database.getDataByName("SelfEntity")!;
  }

  isMainRole(): boolean {
    return this.entity.id === this.mainRole?.id;
  }

  protected get match(): MatchServices {
    return this.entity.match;
  }
}
