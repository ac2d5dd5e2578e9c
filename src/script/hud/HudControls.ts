import { CommonUtils } from "../../core/CommonUtils.ts";
import type { Node2D } from "../../engine/stage/Node2D.ts";
import { timer } from "../../engine/time/timer.ts";
import type { CoolPress, Press } from "../../framework/match/HudService.ts";
import { PatternType } from "../../framework/match/PatternType.ts";
import type { StickHandler } from "../component/Rocker.ts";
import { HudGuide } from "./HudGuide.ts";

/** ms */
const SKILL_COOL = 3000;
const FLASH = 2000;

/** The stick and the buttons. */
export class HudControls extends HudGuide {
  showRocker(show: boolean): void {
    this.view.rocker.removeControl();
    this.view.rocker.visible = show;
  }

  addRockerControl(onMove: StickHandler): void {
    this.view.rocker.bindControl(onMove);
  }

  removeRockerControl(): void {
    this.view.rocker.removeControl();
  }

  playMoveAni(): void {
    this.view.rocker.playMoveAni();
  }

  get touchArea(): Node2D {
    return this.view.touchArea;
  }

  onceRockerDown(onPress: (area: 1) => void): void {
    this.view.rocker.once("mousedown", this, () => onPress(1));
  }

  onceCameraAreaDown(onPress: (area: 2) => void): void {
    this.view.touchArea.once("mousedown", this, () => onPress(2));
  }

  showBtnBox(show: boolean): void {
    this.view.btnBox.visible = show;
  }

  /** Hiders can't strike. */
  showAttkBtn(show: boolean): void {
    if (!this.match.isPattern(PatternType.Normal)) this.view.attk_btn.showBtn(show);
  }

  setAttkBtnClick(onPress: CoolPress, cool: number): void {
    this.view.attk_btn.bindClick(onPress, cool);
  }

  setAttkBtnCoolTimeClick(onPress: Press): void {
    this.view.attk_btn.bindInCoolTimeClick(onPress);
  }

  showSkillBtn(show: boolean): void {
    this.view.skill_btn.showBtn(show);
  }

  setSkillBtnClick(onPress: CoolPress, cool = SKILL_COOL): void {
    this.view.skill_btn.bindClick(onPress, cool);
  }

  setSkillBtnCoolTimeClick(onPress: Press): void {
    this.view.skill_btn.bindInCoolTimeClick(onPress);
  }

  setSkillIcon(picture: string): void {
    this.view.skill_btn.skillIcon.skin = picture;
  }

  SetStopSkill(stopped: boolean): void {
    this.view.skill_btn.OnStopSkill(stopped);
  }

  showroleSelfSkillBtn(show: boolean): void {
    this.view.selfSkill_btn.showBtn(show);
  }

  setroleSelfSkillBtnClick(onPress: CoolPress, cool: number): void {
    this.view.selfSkill_btn.bindClick(onPress, cool);
  }

  setroleSelfSkillIcon(picture: string): void {
    this.view.selfSkill_btn.skillIcon.skin = picture;
  }

  showTransferBtn(show: boolean): void {
    this.view.transfer_btn.showBtn(show);
  }

  setTransferBtnClick(onPress: CoolPress, cool: number): void {
    this.view.transfer_btn.bindClick(onPress, cool);
  }

  showTractionBtn(show: boolean): void {
    this.view.traction_btn.showBtn(show);
  }

  setTractionBtnClick(onPress: CoolPress, cool: number): void {
    this.view.traction_btn.bindClick(onPress, cool);
  }

  showCallBtn(show: boolean): void {
    this.view.call_btn.showBtn(show);
  }

  setCallBtnClick(onPress: CoolPress, cool: number): void {
    this.view.call_btn.bindClick(onPress, cool);
  }

  showHideBtn(show: boolean): void {
    this.view.hide_btn.showBtn(show);
  }

  setHideBtnClick(onPress: Press): void {
    this.view.hide_btn.bindClick(onPress, undefined);
  }

  breathHideBtn(on: boolean): void {
    this.view.hide_btn.breathe(on);
  }

  showExHideBtn(show: boolean): void {
    this.view.exhide_btn.showBtn(show);
  }

  setExHideBtnClick(onPress: Press): void {
    this.view.exhide_btn.bindClick(onPress, undefined);
  }

  setExitBtnStrongEffect(on: boolean): void {
    timer.clear(this, this.setExitBtn);
    if (on) {
      this.setExitBtn();
      timer.loop(FLASH, this, this.setExitBtn);
    } else this.showExHideBtn(false);
  }

  showInstallBtn(show: boolean): void {
    this.view.install_btn.showBtn(show);
  }

  setInstallBtnClick(onPress: Press): void {
    this.view.install_btn.bindClick(onPress, undefined);
  }

  showTreatBtn(show: boolean): void {
    this.view.treat_btn.showBtn(show);
  }

  setTreatBtnClick(onPress: Press): void {
    this.view.treat_btn.bindClick(onPress, undefined);
  }

  showPickBtn(show: boolean): void {
    this.view.pick_btn.showBtn(show);
  }

  setPickBtnClick(onPress: Press): void {
    this.view.pick_btn.bindClick(onPress, undefined);
  }

  breathPickBtn(on: boolean): void {
    this.view.pick_btn.breathe(on);
  }

  /** Newcomers learn it later. */
  showSneakBtn(show: boolean): void {
    if (!this.match.isPattern(PatternType.Guide)) this.view.sneak_box.visible = show;
  }

  setSneakBtnClick(onPress: Press): void {
    CommonUtils.addClick(this.view.sneak_btn, onPress, undefined);
  }

  setSneakTxt(sneaking: boolean): void {
    this.view.sneakIcon.skin = sneaking ? "gameiii/game_sneak_on.png" : "gameiii/game_sneak_off.png";
  }

  /** Shown anew, it shines. */
  private setExitBtn(): void {
    this.showExHideBtn(false);
    this.showExHideBtn(true);
  }
}
