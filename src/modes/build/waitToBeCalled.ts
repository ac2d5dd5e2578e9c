import type { GameEntity } from "../../framework/entity/GameEntity.ts";

/** It stands by, and nobody sees it or bumps into it. */
export function waitToBeCalled(entity: GameEntity): void {
  entity.checkOb = entity.inScene = entity.model.active = false;
  entity.setPause(true);
}
