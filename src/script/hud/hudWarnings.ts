import { fetchPicture } from "../../core/fetchPicture.ts";
import { timer } from "../../engine/time/timer.ts";
import type { HudService } from "../../framework/match/HudService.ts";
import { BTDataKey } from "../../framework/tree/BTDataKey.ts";
import type { DreadSounds } from "./DreadSounds.ts";
import type { Hud } from "./Hud.ts";

const DANGER = "gameiii/game_zhe_hong.png";
const PUNISHMENT = "gameiii/game_zhe_zi.png";
const SUSPECTED = "gameiii/game_zhe_cheng.png";
/** Pixels on either side of a tip's words, where its bar fades away. */
const MARGIN = 70;
/** Frame at which the red screen is brightest. */
const BRIGHT = 20;

/** Warnings and tips, and what is shown when it goes badly. */
export function hudWarnings(hud: Hud, dread: DreadSounds) {
  const { match, view } = hud;
  const { bloodView, imgTips, PerceiveView, RoleindicationView, iconIndicationView, strugleView, box_fail, tipsLabel } = view;
  const setTipsTimer = () => showTip(false);
  // They flash up at once, with a network or without.
  for (const edge of [DANGER, PUNISHMENT, SUSPECTED]) void fetchPicture(edge);
  const showTip = (show: boolean, text?: string) => {
    timer.clear(hud, setTipsTimer);
    imgTips.visible = show;
    if (!text) return;
    tipsLabel.text = text;
    imgTips.width = tipsLabel.width + 2 * MARGIN;
  };

  return {
    showTip,
    setTipsTimer,
    setTipsLimitTime(show, text, ms = 1000) {
      showTip(show, text);
      if (show) timer.once(ms, hud, setTipsTimer);
    },

    isHidePunish: false,
    /** While the player is punished for hiding too long, that alone decides. */
    showRedScreenEffect(show) {
      const forced = match.roleEntity?.bttree?.database.getDataByName(BTDataKey.DangerousStateVisible);
      bloodView.visible = forced ?? show;
      if (bloodView.visible) {
        bloodView.blood_mask.skin = this.isHidePunish ? PUNISHMENT : DANGER;
        if (!bloodView.ani1.isPlaying) bloodView.ani1.play(0, true);
      } else bloodView.ani1.stop();
    },
    hearDread: (heart, isRacing, music) => dread.play(heart, isRacing, music),
    showRedScreen() {
      bloodView.visible = true;
      bloodView.blood_mask.skin = SUSPECTED;
      bloodView.ani1.gotoAndStop(BRIGHT);
    },

    showPerceivePar: (show) => PerceiveView.showPerceive(show),
    showBlind: (show) => PerceiveView.showBlind(show),
    showPerceiveAudio: (show) => PerceiveView.showDeaf(show),
    showRoleIndicationTip: (seen, heard) => RoleindicationView.showRoleIndicationTip(seen, heard),
    showRoleIndication: (show) => (RoleindicationView.visible = show),
    updateIndicationPos: (index, player, target, show) => view.indicationView.updataPos(index, player, target, show),
    updateFallIndicationPos: (index, catcher, target, show) => view.FallBossindicationView.updataPos(index, catcher, target, show),
    initTipIconinHide: (show) => (show ? iconIndicationView.open() : iconIndicationView.clearView()),
    setTipIconAlphainHide: (_show, self, monster, marked) => iconIndicationView.updataPosInHide(self, monster, marked),

    showStrugleView: (show) => strugleView.setShown(show, match.roleEntity),
    setStrugleFinishEvent: (onEnd, record) => strugleView.setFinishCallback(() => onEnd(record)),
    showGameFailView: (show) => box_fail.showBtn(show),
    setGameFailBtnClick: (onPress) => box_fail.bindClick(onPress),
  } satisfies Partial<HudService>;
}
