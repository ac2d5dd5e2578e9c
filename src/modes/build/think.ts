import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { BTNode } from "../../framework/tree/BTNode.ts";
import { keepAnEyeOnDanger } from "../../world/looks/keepAnEyeOnDanger.ts";
import { keepOffWalls } from "../../world/looks/keepOffWalls.ts";
import { leanIntoTurns } from "../../world/looks/leanIntoTurns.ts";
import { bindDataBase } from "./bindDataBase.ts";

/**
 * Gives a character its mind, and eyes for danger. By now it has all its systems, and its blackboard says what only its own
 * nodes want to know at the start.
 */
export function think(entity: GameEntity, root: BTNode): void {
  bindDataBase(entity);
  entity.mind._root = root;
  entity.mind.activate();
  keepAnEyeOnDanger(entity);
  leanIntoTurns(entity);
  keepOffWalls(entity);
}
