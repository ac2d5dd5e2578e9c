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

/** ms */
const FADE = 1000;
const CRYSTAL_TIME = 2000;
const CAMERA_TIME = 1500;
/** Width of the full crystal bar in pixels. */
const CRYSTAL_BAR = 185;

/** Props and buffs, machines, and who takes part. */
export function hudPanels({ match, view }: Hud) {
  const { propBox, buffBox, gamePuzzleView, crystalpro } = view;
  const heads = () => (match.isPattern(PatternType.CatcherIII) ? view.headIconContainerCatcher : view.headIconContainer);
  const showBossHead = (show: boolean) => {
    view.bossHeadIcon.visible = show;
    if (show) tellName(view.bossname, view.creatureNames);
  };

  return {
    showPropBox: (show) => showBox(propBox, show),
    showPropBoxWithAni: (show, ms = FADE) => showBox(propBox, show, ms),
    updatePropBox: (props) => propBox.setProps(props),
    setPropBtnClick: (onPress) => propBox.setPropBtnClick(onPress),
    setPropGridNum: (count) => propBox.setNum(count),
    showPropBtnAllMask: (show) => propBox.showAllMask(show),
    playPropBtnMaskAni: (slot, ms) => propBox.coverFor(slot, ms),
    buffBox,
    showBuffBox: (show) => showBox(buffBox, show),
    showBuffBoxWithAni: (show, ms = FADE) => showBox(buffBox, show, ms),

    showJewelBox: (show) => (view.jewelBox.visible = show),
    /** The crystal bar alone tells how far the machines are. */
    showJewelBoxWithAni: () => {},
    setJewelImg: () => {},
    /** Only what the machine could take, or give, counts. */
    setCrystalPro(amount, machineFill) {
      const player = UserData.instance;
      const excess = Math.max(0, machineFill - fullMachine) + Math.min(0, machineFill);
      player.CrystalNum = Math.min(player.CrystalMax, Math.max(0, player.CrystalNum + amount - excess));
      tweens.stopAll(crystalpro);
      tweens.to(crystalpro, { width: (CRYSTAL_BAR * player.CrystalNum) / player.CrystalMax }, CRYSTAL_TIME);
    },
    showControlMachineView(show) {
      gamePuzzleView.setShown(show);
      // They can't be used meanwhile, and the game's button comes up over them.
      propBox.alpha = gamePuzzleView.visible ? 0 : 1;
    },
    setControlMachineFinish: (onEnd, entity, state) => gamePuzzleView.setFinishCallback(onEnd, entity, state),
    showGamePuzzle: (show) => (gamePuzzleView.visible = show),
    setGamePuzzleAlpha() {
      const { bg } = gamePuzzleView;
      bg.alpha = 0;
      timer.once(CAMERA_TIME, bg, () => (bg.alpha = 1));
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
