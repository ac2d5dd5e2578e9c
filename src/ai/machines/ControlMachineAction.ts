import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import { fullMachine } from "../../framework/match/fullMachine.ts";
import type { MachineObject } from "../../framework/match/MachineObject.ts";
import { BTStatus } from "../../framework/tree/BTStatus.ts";
import { RoleActionNode } from "../RoleActionNode.ts";
import { leaveMachine } from "./leaveMachine.ts";
import { stepUp } from "./stepUp.ts";

/** Keeps the player's hider at a machine while the timing game is on the screen. */
export class ControlMachineAction extends RoleActionNode {
  private readonly target = this.slot("TargetMahine");
  private machine: MachineObject | undefined;

  override enter(): void {
    const { entity } = this;
    const machine = (this.machine = this.target.value!);
    const state = this.match.gameMgr.machineMStates[machine._index];
    state.addAimedBy(entity._index);
    state.addUsedBy(entity._index);
    entity.restartAni(AnimationTable.role.operate);
    entity.stateSystem.isControlMachine = true;
    GlobalEvents.instance.event(EventName.CONTROL_MACHINE, [entity, state]);
  }

  override execute(): BTStatus {
    stepUp(this.entity, this.machine!);
    return BTStatus.Running;
  }

  override exit(): void {
    this.entity.stateSystem.isControlMachine = false;
    // The screen of a full machine closes by itself.
    if (this.machine!.waterPro < fullMachine) {
      this.match.gameViewMgr.showControlMachineView(false);
      this.match.gameViewMgr.showRocker(true);
    }
    leaveMachine(this.entity, this.machine!);
    this.machine = this.target.value = undefined;
  }
}
