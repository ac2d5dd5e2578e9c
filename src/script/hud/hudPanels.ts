import { UserData } from "../../account/UserData.ts";
import { timer } from "../../engine/time/timer.ts";
import { tweens } from "../../engine/time/tweens.ts";
import type { HudService } from "../../framework/match/HudService.ts";
import { PatternType } from "../../framework/match/PatternType.ts";
import { fullMachine } from "../../framework/match/fullMachine.ts";
import type { Hud } from "./Hud.ts";
import { tellName } from "./heads/tellName.ts";
import { showBox } from "./showBox.ts";
import { writeWithin } from "./writeWithin.ts";

/** Times in ms. */
const BOX_FADE = 1000;
const CRYSTAL_TWEEN = 2000;
const PUZZLE_DELAY = 1500;
/** Width of the full bar in pixels. */
const CRYSTAL_BAR_WIDTH = 185;

/** HUD operations for props, buffs, machines, head icons and messages. */
export function hudPanels({ match, view }: Hud) {
  const { propBox, buffBox, gamePuzzleView, crystalpro } = view;
  const heads = () =>
    match.isPattern(PatternType.CatcherIII) ? view.headIconContainerCatcher : view.headIconContainer;
  const showBossHead = (show: boolean) => {
    view.bossHeadIcon.visible = show;
    if (show) tellName(view.bossname, view.creatureNames);
  };

  return {
    showPropBox: (show) => showBox(propBox, show),
    showPropBoxWithAni: (show, ms = BOX_FADE) => showBox(propBox, show, ms),
    updatePropBox: (props) => propBox.setProps(props),
    setPropBtnClick: (onPress) => propBox.setPropBtnClick(onPress),
    setPropGridNum: (count) => propBox.setNum(count),
    showPropBtnAllMask: (show) => propBox.showAllMask(show),
    playPropBtnMaskAni: (slot, ms) => propBox.coverFor(slot, ms),
    buffBox,
    showBuffBox: (show) => showBox(buffBox, show),
    showBuffBoxWithAni: (show, ms = BOX_FADE) => showBox(buffBox, show, ms),

    showJewelBox: (show) => (view.jewelBox.visible = show),
    /** Without effect: the crystal bar shows the progress of the machines. */
    showJewelBoxWithAni: () => {},
    setJewelImg: () => {},
    /** Counts only the part of `amount` that stays within the range of the machine. */
    setCrystalPro(amount, machineFill) {
      const player = UserData.instance;
      const excess = Math.max(0, machineFill - fullMachine) + Math.min(0, machineFill);
      player.CrystalNum = Math.min(player.CrystalMax, Math.max(0, player.CrystalNum + amount - excess));
      tweens.stopAll(crystalpro);
      tweens.to(crystalpro, { width: (CRYSTAL_BAR_WIDTH * player.CrystalNum) / player.CrystalMax }, CRYSTAL_TWEEN);
    },
    showControlMachineView(show) {
      gamePuzzleView.setShown(show);
      // The press button of the game covers the props, which can't be used meanwhile.
      propBox.alpha = gamePuzzleView.visible ? 0 : 1;
    },
    setControlMachineFinish: (onEnd, entity, state) => gamePuzzleView.setFinishCallback(onEnd, entity, state),
    showGamePuzzle: (show) => (gamePuzzleView.visible = show),
    setGamePuzzleAlpha() {
      const { bg } = gamePuzzleView;
      bg.alpha = 0;
      timer.once(PUZZLE_DELAY, bg, () => (bg.alpha = 1));
    },

    setHeadIcons: (entities) => heads().init(entities),
    showHeadContainer: (show) => (heads().visible = show),
    showHeadIconsWithAni(show) {
      if (show) heads().showAni();
      else heads().visible = false;
    },
    showBossHeadIcon: showBossHead,
    showBossHeadIconWithAni: showBossHead,
    setBossHeadIcon: (picture) => (view.bossIcon.skin = picture),
    setBossName: (name) => writeWithin(view.bossname, name, view.bossname.width),
    setAddMonstIcon: (skinId, seconds) => view.addMonstIcon(skinId, seconds),
    showMsgBox: (show) => (view.msgBox.visible = show),
  } satisfies Partial<HudService>;
}
