import { AppConfig } from "../../core/AppConfig.ts";
import { EntityType } from "../../framework/entity/EntityType.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";

/** Whether a character may move. Developers can turn off some of them. */
export function mayPlay({ isMainRole, _index, roleData }: GameEntity): boolean {
  if (isMainRole) return true;
  if (roleData.type !== EntityType.Player) return !AppConfig.debug_noBoss;
  return !AppConfig.debug_noAI && (!AppConfig.debug_oneAI || _index === 1);
}
