import { CommonUtils } from "../../core/CommonUtils.ts";
import { timer } from "../../engine/time/timer.ts";
import type { HudService } from "../../framework/match/HudService.ts";
import { PatternType } from "../../framework/match/PatternType.ts";
import type { Hud } from "./Hud.ts";
import { UserData } from "../../account/UserData.ts";
import { AppConfig } from "../../core/AppConfig.ts";
import { SoundMgr } from "../../core/SoundMgr.ts";
import { runningClock } from "../../engine/time/runningClock.ts";
import { watchVideo } from "../rewards/watchVideo.ts";

/** Times in ms. */
const SKILL_COOL_DOWN = 3000;
const SHINE_INTERVAL = 2000;

/** Server switch for a video before a hunter summons a creature, and the least time between two videos in ms. */
const CALL_VIDEO_SWITCH = "callVideo";
const VIDEO_INTERVAL = 240_000;

async function showFirst(then: () => void): Promise<void> {
  await watchVideo();
  UserData.instance.lastInterAdTime = runningClock.now();
  SoundMgr.instance.checkSound();
  then();
}

/** Calls `then`, after a video if one is due. The video need not be watched to its end. */
function showCallVideo(then: () => void): void {
  const isDue = runningClock.now() - UserData.instance.lastInterAdTime >= VIDEO_INTERVAL;
  if (isDue && AppConfig.getSwitch(CALL_VIDEO_SWITCH)) void showFirst(then);
  else then();
}

/** HUD operations for joystick and buttons. */
export function hudControls(hud: Hud) {
  const { match, view } = hud;
  const { rocker, touchArea, attk_btn, skill_btn, selfSkill_btn, transfer_btn, traction_btn, call_btn } = view;
  const { hide_btn, exhide_btn, install_btn, treat_btn, pick_btn } = view;
  /** Repeats the shine of the button. */
  const setExitBtn = () => {
    exhide_btn.showBtn(false);
    exhide_btn.showBtn(true);
  };

  return {
    /** A visible joystick stays as it is, so that a drag goes on. */
    showRocker(show) {
      if (show && rocker.visible) return;
      rocker.removeControl();
      rocker.visible = show;
      rocker.takeWaiting();
    },
    addRockerControl: (onMove) => rocker.bindControl(onMove),
    removeRockerControl: () => rocker.removeControl(),
    playMoveAni: () => rocker.playMoveAni(),
    endMoveAni: () => rocker.endMoveAni(),
    touchArea,
    onceRockerDown: (onPress) => void rocker.once("mousedown", hud, () => onPress(1)),
    onceCameraAreaDown: (onPress) => void touchArea.once("mousedown", hud, () => onPress(2)),

    showBtnBox: (show) => (view.btnBox.visible = show),
    /** Hiders have no attack button. */
    showAttkBtn(show) {
      if (!match.isPattern(PatternType.Normal)) attk_btn.showBtn(show);
    },
    setAttkBtnClick: (onPress, cool) => attk_btn.bindClick(onPress, cool),
    setAttkBtnCoolTimeClick: (onPress) => attk_btn.bindInCoolTimeClick(onPress),
    showSkillBtn: (show) => skill_btn.showBtn(show),
    setSkillBtnClick: (onPress, cool = SKILL_COOL_DOWN) => skill_btn.bindClick(onPress, cool),
    setSkillBtnCoolTimeClick: (onPress) => skill_btn.bindInCoolTimeClick(onPress),
    setSkillIcon: (picture) => (skill_btn.skillIcon.skin = picture),
    SetStopSkill: (stopped) => skill_btn.OnStopSkill(stopped),
    showroleSelfSkillBtn: (show) => selfSkill_btn.showBtn(show),
    setroleSelfSkillBtnClick: (onPress, cool) => selfSkill_btn.bindClick(onPress, cool),
    setroleSelfSkillIcon: (picture) => (selfSkill_btn.skillIcon.skin = picture),
    showTransferBtn: (show) => transfer_btn.showBtn(show),
    setTransferBtnClick: (onPress, cool) => transfer_btn.bindClick(onPress, cool),
    showTractionBtn: (show) => traction_btn.showBtn(show),
    setTractionBtnClick: (onPress, cool) => traction_btn.bindClick(onPress, cool),
    showCallBtn: (show) => call_btn.showBtn(show),
    setCallBtnClick: (onPress, cool) => call_btn.bindClick(onPress, cool),
    dimDeeds(isBusy) {
      for (const button of [attk_btn, skill_btn, transfer_btn, traction_btn]) button.dim(isBusy);
    },
    showCallVideo,

    showHideBtn: (show, isTaken) => hide_btn.showBtn(show, isTaken),
    setHideBtnClick: (onPress) => hide_btn.bindClick(onPress),
    breathHideBtn: (on) => hide_btn.breathe(on),
    showExHideBtn: (show) => exhide_btn.showBtn(show),
    setExHideBtnClick: (onPress) => exhide_btn.bindClick(onPress),
    setExitBtn,
    setExitBtnStrongEffect(on) {
      timer.clear(hud, setExitBtn);
      if (!on) return exhide_btn.showBtn(false);
      setExitBtn();
      timer.loop(SHINE_INTERVAL, hud, setExitBtn);
    },
    showInstallBtn: (show, isTaken) => install_btn.showBtn(show, isTaken),
    setInstallBtnClick: (onPress) => install_btn.bindClick(onPress),
    showTreatBtn: (show, isTaken) => treat_btn.showBtn(show, isTaken),
    setTreatBtnClick: (onPress) => treat_btn.bindClick(onPress),
    showPickBtn: (show) => pick_btn.showBtn(show),
    setPickBtnClick: (onPress) => pick_btn.bindClick(onPress),
    /** The tutorial has no sneak button. */
    showSneakBtn(show) {
      if (!match.isPattern(PatternType.Guide)) view.sneak_box.visible = show;
    },
    setSneakBtnClick: (onPress) => CommonUtils.addClick(view.sneak_btn, onPress, hud),
    setSneakTxt: (sneaking) =>
      (view.sneakIcon.skin = sneaking ? "gameiii/game_sneak_on.png" : "gameiii/game_sneak_off.png"),
  } satisfies Partial<HudService>;
}
