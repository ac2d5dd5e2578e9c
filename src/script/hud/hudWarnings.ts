import { fetchPicture } from "../../core/fetchPicture.ts";
import { timer } from "../../engine/time/timer.ts";
import type { HudService } from "../../framework/match/HudService.ts";
import { BTDataKey } from "../../framework/tree/BTDataKey.ts";
import type { DreadSounds } from "./DreadSounds.ts";
import type { Hud } from "./Hud.ts";

const DANGER_EDGE = "gameiii/game_zhe_hong.png";
const PUNISHMENT_EDGE = "gameiii/game_zhe_zi.png";
const SUSPICION_EDGE = "gameiii/game_zhe_cheng.png";
/** Space on both sides of a tip's text, in pixels. */
const TIP_MARGIN = 70;
/** Frame of the animation in which the edge is brightest. */
const BRIGHTEST_FRAME = 20;

/** HUD operations for tips, warnings, marks and defeat. */
export function hudWarnings(hud: Hud, dread: DreadSounds) {
  const { match, view } = hud;
  const { bloodView, imgTips, PerceiveView, RoleindicationView, iconIndicationView, strugleView, box_fail, tipsLabel } =
    view;
  const setTipsTimer = () => showTip(false);
  // Load the edges now: they must appear without delay.
  for (const edge of [DANGER_EDGE, PUNISHMENT_EDGE, SUSPICION_EDGE]) void fetchPicture(edge);
  const showTip = (show: boolean, text?: string) => {
    timer.clear(hud, setTipsTimer);
    imgTips.visible = show;
    if (!text) return;
    tipsLabel.text = text;
    imgTips.width = tipsLabel.width + 2 * TIP_MARGIN;
  };

  return {
    showTip,
    setTipsTimer,
    setTipsLimitTime(show, text, ms = 1000) {
      showTip(show, text);
      if (show) timer.once(ms, hud, setTipsTimer);
    },

    isHidePunish: false,
    /** The blackboard's value, set while the player is punished for hiding too long, overrides `show`. */
    showRedScreenEffect(show) {
      const forced = match.roleEntity?.bttree?.database.getDataByName(BTDataKey.DangerousStateVisible);
      bloodView.visible = forced ?? show;
      if (bloodView.visible) {
        bloodView.blood_mask.skin = this.isHidePunish ? PUNISHMENT_EDGE : DANGER_EDGE;
        if (!bloodView.ani1.isPlaying) bloodView.ani1.play(0, true);
      } else bloodView.ani1.stop();
    },
    hearDread: (heart, isRacing, music) => dread.play(heart, isRacing, music),
    showRedScreen() {
      bloodView.visible = true;
      bloodView.blood_mask.skin = SUSPICION_EDGE;
      bloodView.ani1.gotoAndStop(BRIGHTEST_FRAME);
    },

    showPerceivePar: (show) => PerceiveView.showPerceive(show),
    showBlind: (show) => PerceiveView.showBlind(show),
    showPerceiveAudio: (show) => PerceiveView.showDeaf(show),
    showRoleIndicationTip: (seen, heard) => RoleindicationView.showRoleIndicationTip(seen, heard),
    showRoleIndication: (show) => (RoleindicationView.visible = show),
    updateIndicationPos: (index, player, target, show) => view.indicationView.updataPos(index, player, target, show),
    updateFallIndicationPos: (index, catcher, target, show) =>
      view.FallBossindicationView.updataPos(index, catcher, target, show),
    initTipIconinHide: (show) => (show ? iconIndicationView.open() : iconIndicationView.clearView()),
    setTipIconAlphainHide: (_show, self, monster, marked) => iconIndicationView.updataPosInHide(self, monster, marked),

    showStrugleView: (show) => strugleView.setShown(show, match.roleEntity),
    setStrugleFinishEvent: (onEnd, record) => strugleView.setFinishCallback(() => onEnd(record)),
    showGameFailView: (show) => box_fail.showBtn(show),
    setGameFailBtnClick: (onPress) => box_fail.bindClick(onPress),
  } satisfies Partial<HudService>;
}
