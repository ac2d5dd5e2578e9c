import type { GameEntity } from "../../src/framework/entity/GameEntity.ts";
import type { BTNode } from "../../src/framework/tree/BTNode.ts";
import { BehaviourTree } from "../../src/framework/tree/BehaviourTree.ts";

/** Gives a character a behaviour tree with this root. */
export function think(entity: GameEntity, root: BTNode): BehaviourTree {
  const tree = new BehaviourTree();
  tree.database.setData("SelfEntity", entity);
  tree._root = root;
  entity.setBTtree(tree);
  tree.activate();
  return tree;
}
