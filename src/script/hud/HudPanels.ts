import { UserData } from "../../account/UserData.ts";
import { timer } from "../../engine/time/timer.ts";
import { tweens } from "../../engine/time/tweens.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { BuffBoxService } from "../../framework/match/BuffBoxService.ts";
import type { MachineObject } from "../../framework/match/MachineObject.ts";
import { PatternType } from "../../framework/match/PatternType.ts";
import type { PropObject } from "../../framework/match/PropObject.ts";
import { fullMachine } from "../../framework/match/fullMachine.ts";
import type { TargetSlotState } from "../../framework/records/TargetSlotState.ts";
import { HudControls } from "./HudControls.ts";
import { showBox } from "./showBox.ts";

/** ms */
const FADE = 1000;
const CRYSTAL_TIME = 2000;
const CAMERA_TIME = 1500;
/** Width of the full crystal bar in pixels. */
const CRYSTAL_BAR = 185;

/** Props and buffs, machines, and who takes part. */
export class HudPanels extends HudControls {
  get buffBox(): BuffBoxService {
    return this.view.buffBox;
  }

  showPropBox(show: boolean): void {
    this.showPropBoxWithAni(show, 0);
  }

  showPropBoxWithAni(show: boolean, ms = FADE): void {
    showBox(this.view.propBox, show, ms);
    if (show) this.view.propBox.refresh();
  }

  updatePropBox(props: readonly (PropObject | null)[]): void {
    this.view.propBox.setProps(props);
  }

  setPropBtnClick(onPress: (slot: number) => void): void {
    this.view.propBox.setPropBtnClick(onPress);
  }

  setPropGridNum(count: number): void {
    this.view.propBox.setNum(count);
  }

  showPropBtnAllMask(show: boolean): void {
    this.view.propBox.showAllMask(show);
  }

  playPropBtnMaskAni(slot: 1 | 2 | 3, ms?: number): void {
    this.view.propBox.coverFor(slot, ms);
  }

  showBuffBox(show: boolean): void {
    showBox(this.view.buffBox, show);
  }

  showBuffBoxWithAni(show: boolean, ms = FADE): void {
    showBox(this.view.buffBox, show, ms);
  }

  showJewelBox(show: boolean): void {
    this.view.jewelBox.visible = show;
  }

  /** The crystal bar alone tells how far the machines are. */
  showJewelBoxWithAni(_show: boolean): void {}
  setJewelImg(_slot: number, _filled: boolean): void {}

  /** Only what the machine could take, or give, counts. */
  setCrystalPro(amount: number, machineFill: number): void {
    const player = UserData.instance;
    const excess = Math.max(0, machineFill - fullMachine) + Math.min(0, machineFill);
    player.CrystalNum = Math.min(player.CrystalMax, Math.max(0, player.CrystalNum + amount - excess));
    const { crystalpro } = this.view;
    tweens.stopAll(crystalpro);
    tweens.to(crystalpro, { width: (CRYSTAL_BAR * player.CrystalNum) / player.CrystalMax }, CRYSTAL_TIME);
  }

  showControlMachineView(show: boolean): void {
    const { gamePuzzleView, RoleindicationView } = this.view;
    gamePuzzleView.setShown(show);
    RoleindicationView.moveIntoDial(gamePuzzleView.visible);
  }

  setControlMachineFinish(
    onEnd: (state: TargetSlotState<MachineObject>) => void,
    entity: GameEntity,
    state: TargetSlotState<MachineObject>,
  ): void {
    this.view.gamePuzzleView.setFinishCallback(onEnd, entity, state);
  }

  showGamePuzzle(show: boolean): void {
    this.view.gamePuzzleView.visible = show;
  }

  setGamePuzzleAlpha(): void {
    const { bg } = this.view.gamePuzzleView;
    bg.alpha = 0;
    timer.once(CAMERA_TIME, bg, () => (bg.alpha = 1));
  }

  setHeadIcons(entities: readonly GameEntity[]): void {
    this.heads.init(entities);
  }

  showHeadContainer(show: boolean): void {
    this.heads.visible = show;
  }

  showHeadIconsWithAni(show: boolean): void {
    if (show) this.heads.showAni();
    else this.showHeadContainer(false);
  }

  showBossHeadIcon(show: boolean): void {
    this.view.bossHeadIcon.visible = show;
  }

  showBossHeadIconWithAni(show: boolean): void {
    this.showBossHeadIcon(show);
  }

  setBossHeadIcon(picture: string): void {
    this.view.bossIcon.skin = picture;
  }

  setBossName(name: string): void {
    this.view.bossname.text = name;
  }

  setAddMonstIcon(skinId: number, seconds: number): void {
    this.view.addMonstIcon(skinId, seconds);
  }

  showMsgBox(show: boolean): void {
    this.view.msgBox.visible = show;
  }

  private get heads() {
    const { headIconContainer, headIconContainerCatcher } = this.view;
    return this.match.isPattern(PatternType.CatcherIII) ? headIconContainerCatcher : headIconContainer;
  }
}
