import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { MemoryState } from "../../framework/records/TargetSlotState.ts";
import type { BTNode } from "../../framework/tree/BTNode.ts";
import type { Match } from "../../world/Match.ts";

const STATES = { [MemoryState.StandBy]: "待机", [MemoryState.triggering]: "被控制中", [MemoryState.triggered]: "触发" };

/** What a character does now: the node of its tree that runs. */
function actionOf({ bttree }: GameEntity): string {
  let node: (BTNode & { getactiveChild?(): BTNode | undefined }) | undefined = bttree?._root;
  while (node?.getactiveChild) node = node.getactiveChild();
  return node?.constructor.name ?? "-";
}

/** Writes over the match what everybody does, and how the machines stand. */
export class MindReader {
  constructor(private readonly match: Match) {}

  show(): void {
    const { allEntities, machines, gameViewMgr: hud } = this.match;
    const lines = allEntities.map((entity) => `${entity.roleData.cfg.name}:${actionOf(entity)} 是否移动${entity.stateSystem.isMove}`);
    hud.showCurAction(["当前行为", ...lines].join("\n"));
    machines.forEach(({ ismachine, sp, waterPro, state }, i) => {
      if (ismachine) hud.showMachineState(`${"\n".repeat(i + 1)}${sp.name} 水量是${Math.floor(waterPro)} ${STATES[state]}`, i);
    });
  }
}
