import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import { ReportedAction } from "../../core/ReportedAction.ts";
import { SoundMgr } from "../../core/SoundMgr.ts";
import type { RoleRow } from "../../core/tables/role.ts";
import { Ease } from "../../engine/time/Ease.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { PatternType } from "../../framework/match/PatternType.ts";
import { BuffId } from "../../framework/records/BuffId.ts";
import { RoleActionNode } from "../RoleActionNode.ts";
import { setHidden } from "./setHidden.ts";

const LOOP = "hidingLoop";
/** Interval between two checks of the breath, in ms. */
const CHECK_INTERVAL = 1000;
/** Time until the player's hider becomes invisible, in ms. The camera is in the hide point then. */
const HIDER_FADE_TIME = 280;
/** Time in which the camera moves into the hide point, in ms. */
const CAMERA_ENTRY_TIME = 350;

/** The player hides, looks out, and holds the breath. After three warnings the hider has to come out. */
export class StayHiddenAction extends RoleActionNode {
  private readonly target = this.slot("TargetHidePoint");
  private readonly wayOut = this.slot("ExTargetHidePoint");
  private readonly isDangerous = this.slot("DangerousStateVisible");
  /** Number of warnings. */
  private _hideStage = 0;
  private startTime = 0;

  override enter(): void {
    const { entity, match } = this;
    if (entity.isMainRole) this.trackEvent(ReportedAction.hide, entity.roleData.skinCfg.id);
    setHidden(entity, true);
    entity.model.active = true;
    matchTimer.once(HIDER_FADE_TIME, this, () => (entity.model.active = false));
    match.gameViewMgr.showExHideBtn(true);
    // A blow on the way may have shown them again.
    match.gameViewMgr.showRocker(false);
    match.gameViewMgr.showSneakBtn(false);
    entity.gameInfo.mainRoleHideNum++;
    if (entity.isMainRole && !match.player.isnoviciate) match.player.dailyHideTimes++;
    void this.lookOut();
    if (match.gameMgr.isPattern(PatternType.Guide)) return;
    GlobalEvents.instance.event(EventName.HideSuc);
    SoundMgr.instance.playSoundByName(LOOP, 1000, 0);
    this._hideStage = 0;
    this.startTime = matchTimer.now;
    matchTimer.loop(CHECK_INTERVAL, this, this.hideStatusPunish);
  }

  /** After an interruption the hider also leaves the hide point. */
  override exit(): void {
    const hud = this.match.gameViewMgr;
    this.isDangerous.value = undefined;
    hud.isHidePunish = false;
    hud.showRedScreenEffect(false);
    hud.showTip(false);
    hud.showExHideBtn(false);
    SoundMgr.instance.stopSoundByName(this.role.gaspInHidingVoice);
    SoundMgr.instance.stopSoundByName(LOOP);
    setHidden(this.entity, false);
    this.wayOut.value = this.target.value;
    this.target.value = undefined;
  }

  private get role(): RoleRow {
    return this.entity.roleData.role;
  }

  private async lookOut(): Promise<void> {
    const { camera, cameraScript } = this.match.mapMgr;
    const { position, rotation } = this.target.value!.camera.transform;
    // It only turns in the dark, since a turn on the way would show walls from within.
    await this.until(
      cameraScript.moveToFixedPosWithRt(position, camera.transform.rotation, CAMERA_ENTRY_TIME, Ease.cubicIn, true),
    );
    camera.transform.rotation = rotation;
    await this.wait(100);
    cameraScript.addCampRtControl();
  }

  /** Time for which the hider can hold its breath, in ms. */
  private get breath(): number {
    const { attrSystem } = this.entity;
    return this.role.breathHoldTime * 1000 * (attrSystem.hasBuff(BuffId.LongBreath) ? attrSystem.breathHoldPer : 1);
  }

  private hideStatusPunish(): void {
    // The time stops while the match shows a film.
    if (this.entity.isPause) this.startTime += CHECK_INTERVAL;
    const { breath } = this;
    const time = matchTimer.now - this.startTime;
    const next = (this._hideStage + 1) as 1 | 2 | 3;
    if (next <= 3 && time >= breath * ConfigMgr.instance.getHidePunishmentCfg()[`hintStartTime_${next}`].value)
      this.warn(next);
    if (time >= breath) GlobalEvents.instance.event(EventName.TIME_OFF_BYHIDE);
  }

  private warn(stage: 1 | 2 | 3): void {
    const hud = this.match.gameViewMgr;
    const cfg = ConfigMgr.instance.getHidePunishmentCfg();
    this._hideStage = stage;
    hud.showTip(true, cfg[`hintText_${stage}`].value);
    matchTimer.once(cfg[`hintContinueTime_${stage}`].value * 1000, this, this.hideTip);
    if (stage !== 2) return;
    this.isDangerous.value = true;
    hud.isHidePunish = true;
    hud.showRedScreenEffect(true);
    SoundMgr.instance.stopSoundByName(LOOP);
    SoundMgr.instance.playSoundByName(this.role.gaspInHidingVoice, 0, 0, 1, { speed: this.role.throat });
  }

  private hideTip(): void {
    this.match.gameViewMgr.showTip(false);
  }
}
