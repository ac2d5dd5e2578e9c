import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import { ReportedAction } from "../../core/ReportedAction.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { announce } from "../../framework/match/announce.ts";
import { PatternType } from "../../framework/match/PatternType.ts";
import { ProgressLine } from "../../framework/match/ProgressLine.ts";
import type { BTStatus } from "../../framework/tree/BTStatus.ts";
import { playFrom } from "../../systems/playFrom.ts";
import { StagedAction } from "../StagedAction.ts";
import { turnTowards } from "../walking/turnTowards.ts";
import { giveBackHealth } from "./giveBackHealth.ts";

/** Effect of a rescue: times in ms, height in metres. */
const EFFECT = { after: 500, time: 3100, end: 5000, height: 0.6 };

const canBeRescued = ({ stateSystem }: GameEntity): boolean => !stateSystem.isOut;

/** Rescues a fallen friend. The friend loses no soul while at least one hider helps. */
export class RescueAction extends StagedAction {
  private readonly slotOfPatient = this.slot("TreatTarget");
  private patient: GameEntity | undefined;
  private startTime = 0;
  private progress: ProgressLine | undefined;
  private effect: Node3D | undefined;

  override execute(): BTStatus {
    if (this.patient) {
      turnTowards(this.entity, this.patient.transform);
      this.showProgressingMsg();
    }
    return super.execute();
  }

  override exit(): void {
    const { patient, entity } = this;
    this.takeBackEffect();
    this.progress?.remove();
    if (patient) {
      const state = this.match.gameMgr.roleMStates[patient._index];
      state.release(entity._index);
      patient.stateSystem.isBeTreat = state.isUsed();
    }
    this.patient = this.progress = this.slotOfPatient.value = undefined;
  }

  protected override async act(): Promise<void> {
    const { entity } = this;
    const patient = this.slotOfPatient.value;
    if (!patient || !canBeRescued(patient)) return;
    this.patient = patient;
    this.startTime = matchTimer.now;
    const [name1, name2] = [entity.roleData.getName(), patient.roleData.getName()];
    this.progress = new ProgressLine({ desc: "玩家", name1, desc1: "在救", name2, name2_type: 1, headType: 3 });
    this.match.gameMgr.roleMStates[patient._index].addUsedBy(entity._index);
    patient.stateSystem.isBeTreat = true;
    if (entity.isMainRole || patient.isMainRole) this.trackEvent(ReportedAction.rescue, entity.roleData.skinCfg.id);
    const { rescueActTime, rescueTime } = entity.roleData.role;
    entity.playAni(AnimationTable.role.treat_else, false, 0, false, false, rescueActTime / (rescueTime * 1000));
    void this.glow(patient);
    await this.wait(this.duration * 1000);
    if (canBeRescued(patient)) this.raise(patient);
  }

  /** In seconds. */
  private get duration(): number {
    return ConfigMgr.instance.getGlobalCfg().rescueTime.value;
  }

  private showProgressingMsg(): void {
    const done = Math.min((matchTimer.now - this.startTime) / 1000, this.duration);
    this.progress?.show(`${done.toFixed(1)}/${this.duration}秒`);
  }

  private async glow(patient: GameEntity): Promise<void> {
    const { mapMgr } = this.match;
    const place = () => patient.transform.position.setY(patient.transform.position.y + EFFECT.height);
    await this.wait(EFFECT.after);
    playFrom(patient, "skillRescue");
    this.effect = mapMgr.showEffectByKey("ClueGlow_ef", place());
    await this.wait(EFFECT.time);
    this.takeBackEffect();
    void mapMgr.showEffectForTime("ef_1000_health", place(), EFFECT.end);
  }

  private takeBackEffect(): void {
    this.match.mapMgr.fadeEffect(this.effect);
    this.effect = undefined;
  }

  private raise(patient: GameEntity): void {
    const { entity, match } = this;
    giveBackHealth(patient, entity.roleData.roleSkin.rescueReplyHPPercentage);
    entity.gameInfo.rescueNum++;
    patient.gameInfo.flag_failNoTreat = false;
    if (entity.isMainRole && match.gameMgr.isPattern(PatternType.Normal)) match.player.dailyRescueTimes++;
    GlobalEvents.instance.event(EventName.UpdateHeadIcon, patient);
    GlobalEvents.instance.event(EventName.RoleTreatSuc, patient);
    const [rescuer, name] = [entity.roleData.getName(), patient.roleData.getName()];
    if (match.gameMgr.isPattern(PatternType.CatcherIII))
      announce(match, { desc: "躲藏者", name1: name, desc1: "重新站了起来", headType: 1 });
    else
      announce(match, {
        desc: "玩家",
        name1: name,
        desc1: "被",
        name2: rescuer,
        name2_type: 1,
        desc2: "救起",
        headType: 2,
      });
  }
}
