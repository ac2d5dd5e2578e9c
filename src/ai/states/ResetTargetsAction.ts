import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import type { MatchServices } from "../../framework/match/MatchServices.ts";
import { BTStatus } from "../../framework/tree/BTStatus.ts";
import { leaveHidePoint } from "../hiding/leaveHidePoint.ts";
import { RoleActionNode } from "../RoleActionNode.ts";

/** Ends the player's sneaking, and shows the buttons again. */
function stopSneaking({ gameMgr: { keyBoardInput }, gameViewMgr: hud }: MatchServices): void {
  if (!keyBoardInput.click_SneakBtn) return;
  keyBoardInput.click_SneakBtn = false;
  hud.setSneakTxt(false);
  hud.showSkillBtn(true);
  hud.showroleSelfSkillBtn(true);
  hud.showPropBox(true);
}

/** Cancels all tasks of a character, and restores the player's screen. */
export class ResetTargetsAction extends RoleActionNode {
  private readonly isAtHidePoint = this.slot("ArriveAtTargetHidePoint");
  private readonly isAtMachine = this.slot("ArriveAtTargetMachine");
  private readonly isAtPortal = this.slot("ArriveAtTargetPortal");
  private readonly targetHidePoint = this.slot("TargetHidePoint");
  private readonly hidePoint = this.slot("ExTargetHidePoint");
  private readonly machine = this.slot("TargetMahine");
  private readonly prop = this.slot("PickProp");
  private readonly patient = this.slot("TreatTarget");
  private readonly skill = this.slot("SelSkill");
  private readonly ownSkill = this.slot("roleSelfSkill");

  override enter(): void {
    if (this.isMainRole()) this.restoreScreen((this.targetHidePoint.value ?? this.hidePoint.value) !== undefined);
    for (const hidePoint of [this.targetHidePoint, this.hidePoint]) {
      leaveHidePoint(this.entity, hidePoint.value);
      hidePoint.value = undefined;
    }
    this.leaveMachine();
    // Computer hiders keep their rescue and their skill.
    if (this.isMainRole()) {
      this.leavePatient();
      this.skill.value = this.ownSkill.value = undefined;
    }
    this.prop.value = undefined;
    for (const arrival of [this.isAtHidePoint, this.isAtMachine, this.isAtPortal]) arrival.value = false;
  }

  override execute(): BTStatus {
    return BTStatus.Success;
  }

  private leaveMachine(): void {
    const { _index, stateSystem } = this.entity;
    const machine = this.machine.value;
    const state = machine && this.match.gameMgr.machineMStates[machine._index];
    state?.release(_index);
    this.machine.value = undefined;
    stateSystem.isControlMachine = false;
  }

  private leavePatient(): void {
    const patient = this.patient.value;
    if (patient) this.match.gameMgr.roleMStates[patient._index].release(this.entity._index);
    this.patient.value = undefined;
  }

  private restoreScreen(wasHiding: boolean): void {
    const { gameViewMgr: hud, mapMgr } = this.match;
    const { cameraScript } = mapMgr;
    hud.showControlMachineView(false);
    if (wasHiding || cameraScript.isLookAround) {
      mapMgr.playCameraMaskAni(false);
      cameraScript.removeControl();
      cameraScript.clearFixedAni();
      cameraScript.addControl();
    }
    if (wasHiding) {
      hud.showRocker(true);
      hud.showGamePuzzle(false);
      hud.showExHideBtn(false);
      GlobalEvents.instance.event(EventName.AddRockControl);
    }
    stopSneaking(this.match);
    hud.showPropBtnAllMask(false);
  }
}
