import { AppConfig } from "../../core/AppConfig.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { MachineState } from "../../framework/match/MachineState.ts";
import { runningNode } from "../../framework/tree/runningNode.ts";
import type { Match } from "../../world/Match.ts";

const STATES = {
  [MachineState.StandBy]: "待机",
  [MachineState.triggering]: "被控制中",
  [MachineState.triggered]: "触发",
};
/** Number of characters whose memory can be shown. */
const WATCHED_COUNT = 3;

const TEXTS: Partial<Record<string, string>> = {
  StandStillAction: "站立",
  StayHiddenAction: "躲藏中",
  MoveToHidePointAction: "移动去躲藏点",
  CallEntityAction: "召唤",
  PatrolAction: "巡逻",
  BossMoveAction: "移动",
  MoveToMachineAction: "移动去水晶",
  MoveToRescueAction: "移动去救援",
};

/** Name of an action for developers. */
function showCurAciton(name: string): string {
  return TEXTS[name] ?? name.replace(/^ReleaseSkill/, "技能");
}

/** Shows developers the actions of all characters, and the states of the machines. */
export class MindReader {
  /** Index in `allEntities` of the character whose memory of the machines is shown. */
  private checkentityindex = 1;

  constructor(private readonly match: Match) {
    match.gameViewMgr.setCheckPlayerClick(() => (this.checkentityindex = (this.checkentityindex % WATCHED_COUNT) + 1));
  }

  show(): void {
    const { allEntities, gameViewMgr: hud } = this.match;
    const lines = allEntities.map(({ roleData, bttree, stateSystem }) => {
      const action = runningNode(bttree?._root)?.constructor.name;
      return `${roleData.cfg.name}:${action ? showCurAciton(action) : "-"} 是否移动${stateSystem.isMove}`;
    });
    hud.showCurAction(["当前行为", ...lines].join("\n"));
    const watched = AppConfig.showCrtystalAction ? allEntities[this.checkentityindex] : undefined;
    hud.showCheckPlayer(watched ? this.goalOf(watched) : "");
    this.showMachines(watched);
  }

  hide(): void {
    const { machines, gameViewMgr: hud } = this.match;
    hud.showCurAction("");
    hud.showCheckPlayer("");
    for (const i of machines.keys()) hud.showMachineState("", i);
  }

  private goalOf({ bttree, roleData }: GameEntity): string {
    const machine = bttree?.database.getDataByName("TargetMahine");
    const goal = machine ? `${machine.sp.name} 这个水晶是状态是${STATES[machine.state]}` : "没有目标水晶";
    return `玩家${this.checkentityindex} ${roleData.cfg.name} ${goal}`;
  }

  private showMachines(watched: GameEntity | undefined): void {
    this.match.machines.forEach(({ ismachine, sp, waterPro, state }, i) => {
      if (!ismachine) return;
      const remembered = watched?.memorySystem?.selfMachineMState[i];
      const states = remembered ? `${STATES[remembered.memoryState]} 真正是${STATES[state]}` : STATES[state];
      this.match.gameViewMgr.showMachineState(
        `${"\n".repeat(i + 1)}${sp.name} 水量是${Math.floor(waterPro)} ${states}`,
        i,
      );
    });
  }
}
