import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { BTNode } from "../../framework/tree/BTNode.ts";
import { keepAnEyeOnDanger } from "../../world/looks/keepAnEyeOnDanger.ts";
import { keepOffWalls } from "../../world/looks/keepOffWalls.ts";
import { leanIntoTurns } from "../../world/looks/leanIntoTurns.ts";
import { bindDataBase } from "./bindDataBase.ts";

/** Gives a character its behaviour tree, and its reactions to danger. It needs all its systems before. */
export function think(entity: GameEntity, root: BTNode): void {
  bindDataBase(entity);
  entity.mind._root = root;
  entity.mind.activate();
  keepAnEyeOnDanger(entity);
  leanIntoTurns(entity);
  keepOffWalls(entity);
}
