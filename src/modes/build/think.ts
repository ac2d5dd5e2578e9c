import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { BTNode } from "../../framework/tree/BTNode.ts";
import { keepAnEyeOnDanger } from "../../world/looks/keepAnEyeOnDanger.ts";

/** Gives a character its mind, and eyes for danger. Its blackboard must say by now what the nodes want to know at the start. */
export function think(entity: GameEntity, root: BTNode): void {
  entity.mind._root = root;
  entity.mind.activate();
  keepAnEyeOnDanger(entity);
}
