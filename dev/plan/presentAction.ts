import type { GameEntity } from "../../src/framework/entity/GameEntity.ts";
import type { BTNode } from "../../src/framework/tree/BTNode.ts";

type Parent = BTNode & { getactiveChild?(): BTNode | undefined };

/** What a character does now, such as "MoveToMachine". */
export function presentAction({ bttree, isPause }: GameEntity): string {
  if (isPause) return "(paused)";
  let node: Parent | undefined = bttree?._root ?? undefined;
  for (let child = node?.getactiveChild?.(); child; child = node?.getactiveChild?.()) node = child;
  return node?.getactiveChild ? "(nothing)" : (node?.constructor.name.replace("Action", "") ?? "");
}
