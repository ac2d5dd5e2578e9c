import type { GameEntity } from "../../src/framework/entity/GameEntity.ts";
import { runningNode } from "../../src/framework/tree/runningNode.ts";

/** What a character does now, such as "MoveToMachine". */
export function presentAction({ bttree, isPause }: GameEntity): string {
  if (isPause) return "(paused)";
  if (!bttree?._root) return "";
  return runningNode(bttree._root)?.constructor.name.replace("Action", "") ?? "(nothing)";
}
