import { MachineState } from "../../framework/match/MachineState.ts";
import { runningNode } from "../../framework/tree/runningNode.ts";
import type { Match } from "../../world/Match.ts";

const STATES = { [MachineState.StandBy]: "待机", [MachineState.triggering]: "被控制中", [MachineState.triggered]: "触发" };

/** Writes over the match what everybody does, and how the machines stand. */
export class MindReader {
  constructor(private readonly match: Match) {}

  show(): void {
    const { allEntities, machines, gameViewMgr: hud } = this.match;
    const lines = allEntities.map(({ roleData, bttree, stateSystem }) => {
      const action = runningNode(bttree?._root)?.constructor.name ?? "-";
      return `${roleData.cfg.name}:${action} 是否移动${stateSystem.isMove}`;
    });
    hud.showCurAction(["当前行为", ...lines].join("\n"));
    machines.forEach(({ ismachine, sp, waterPro, state }, i) => {
      if (ismachine) hud.showMachineState(`${"\n".repeat(i + 1)}${sp.name} 水量是${Math.floor(waterPro)} ${STATES[state]}`, i);
    });
  }
}
