import type { Camera3D } from "../../engine/space/Camera3D.ts";
import type { Scene3D } from "../../engine/space/Scene3D.ts";
import type { Node2D } from "../../engine/stage/Node2D.ts";
import type { GameEntity } from "../entity/GameEntity.ts";
import type { TargetSlotState } from "../records/TargetSlotState.ts";
import type { BuffBoxService } from "./BuffBoxService.ts";
import type { HudDebugService } from "./HudDebugService.ts";
import type { HudGuideService } from "./HudGuideService.ts";
import type { MachineObject } from "./MachineObject.ts";
import type { PatternType } from "./PatternType.ts";
import type { PropObject } from "./PropObject.ts";

/** Called when a button is pressed. */
type Press = () => void;
/** Answers whether the press did something: only then does a button cool down. */
type Deed = () => boolean;

/**
 * What is shown over the match, and what the player presses there. `show` says whether a part is seen; a handler that
 * is bound anew replaces the earlier one. Times are ms.
 */
export interface HudService extends HudGuideService, HudDebugService {
  readonly buffBox: BuffBoxService;
  /** The red screen has the look of a punishment for hiding too long. */
  isHidePunish: boolean;

  // The whole screen
  /** The match's world, drawn beneath everything. Undefined takes it away. */
  showWorld(scene: Scene3D | undefined, camera?: Camera3D): void;
  /** The whole match screen, world and all. */
  showView(show: boolean): void;
  /** Lays the parts out for this kind of match. Called at each start. */
  setPattern(kind: PatternType): void;
  hideAll(): void;
  /** Hides and resets every part. */
  clearView(): void;
  /** A dark flash between two shots. */
  playBlackMask(): void;
  /** The five digits before a match. */
  playStartGameTimeAni(startFrame?: number): void;

  // The stick, and looking round
  /** Lets go of the stick, too. */
  showRocker(show: boolean): void;
  /** Called in each tick: 0 down, 90 right, 180 up, 270 left, and a strength from 0 to 1; -1 at rest. */
  addRockerControl(onMove: (degrees: number, strength: number) => void): void;
  /** Lets go of the stick; who steers by it stays. */
  removeRockerControl(): void;
  /** Shows how to use the stick, until it is touched or the hint is ended. */
  playMoveAni(): void;
  endMoveAni(): void;
  /** Where a finger looks round. */
  readonly touchArea: Node2D;
  /** At the next press only: 1 for the stick, 2 for the area where one looks round. */
  onceRockerDown(onPress: (area: 1) => void): void;
  onceCameraAreaDown(onPress: (area: 2) => void): void;

  // Buttons that cool down
  showAttkBtn(show: boolean): void;
  setAttkBtnClick(onPress: Deed, cool: number): void;
  setAttkBtnCoolTimeClick(onPress: Press): void;
  showSkillBtn(show: boolean): void;
  setSkillBtnClick(onPress: Deed, cool?: number): void;
  setSkillBtnCoolTimeClick(onPress: Press): void;
  setSkillIcon(picture: string): void;
  /** While the skill can't be used, its button says so, and takes no presses. */
  SetStopSkill(stopped: boolean): void;
  showroleSelfSkillBtn(show: boolean): void;
  setroleSelfSkillBtnClick(onPress: Deed, cool: number): void;
  setroleSelfSkillIcon(picture: string): void;
  showTransferBtn(show: boolean): void;
  setTransferBtnClick(onPress: Deed, cool: number): void;
  showTractionBtn(show: boolean): void;
  setTractionBtnClick(onPress: Deed, cool: number): void;
  showCallBtn(show: boolean): void;
  setCallBtnClick(onPress: Deed, cool: number): void;
  /** The catcher is busy with one deed: all buttons of its deeds are dim. */
  dimDeeds(isBusy: boolean): void;
  /** Calls `then` at once, or after a video when one is due, even if that was left early. */
  showCallVideo(then: () => void): void;

  // Buttons that belong to a place, and shine when they appear. `isTaken`: somebody else has what they are for
  showBtnBox(show: boolean): void;
  showHideBtn(show: boolean, isTaken?: boolean): void;
  setHideBtnClick(onPress: Press): void;
  breathHideBtn(on: boolean): void;
  showExHideBtn(show: boolean): void;
  setExHideBtnClick(onPress: Press): void;
  /** Lets it shine again, once or every two seconds. */
  setExitBtn(): void;
  setExitBtnStrongEffect(on: boolean): void;
  showInstallBtn(show: boolean, isTaken?: boolean): void;
  setInstallBtnClick(onPress: Press): void;
  showTreatBtn(show: boolean, isTaken?: boolean): void;
  setTreatBtnClick(onPress: Press): void;
  showPickBtn(show: boolean): void;
  setPickBtnClick(onPress: Press): void;
  showSneakBtn(show: boolean): void;
  setSneakBtnClick(onPress: Press): void;
  /** The button's look while sneaking. */
  setSneakTxt(sneaking: boolean): void;

  // Props and buffs
  showPropBox(show: boolean): void;
  showPropBoxWithAni(show: boolean, ms?: number): void;
  updatePropBox(props: readonly (PropObject | null)[]): void;
  /** The slot counts from 0. */
  setPropBtnClick(onPress: (slot: number) => boolean): void;
  setPropGridNum(count: number): void;
  showPropBtnAllMask(show: boolean): void;
  /** Covers one slot, counted from 1, for some ms. */
  playPropBtnMaskAni(slot: 1 | 2 | 3, ms?: number): void;
  showBuffBox(show: boolean): void;
  showBuffBoxWithAni(show: boolean, ms?: number): void;

  // Machines
  showJewelBox(show: boolean): void;
  showJewelBoxWithAni(show: boolean): void;
  setJewelImg(slot: number, filled: boolean): void;
  /** By how much the crystals grow, and how full the machine is then. */
  setCrystalPro(amount: number, machineFill: number): void;
  /** The timing game at a machine; `onEnd` is called once, however it ends. */
  showControlMachineView(show: boolean): void;
  setControlMachineFinish(
    onEnd: (state: TargetSlotState<MachineObject>) => void,
    entity: GameEntity,
    state: TargetSlotState<MachineObject>,
  ): void;
  /** Hides the game without ending it. */
  showGamePuzzle(show: boolean): void;
  /** Hides what is in it until the camera has come to the machine. */
  setGamePuzzleAlpha(): void;

  // Who takes part
  setHeadIcons(entities: readonly GameEntity[]): void;
  showHeadContainer(show: boolean): void;
  showHeadIconsWithAni(show: boolean): void;
  showBossHeadIcon(show: boolean): void;
  showBossHeadIconWithAni(show: boolean): void;
  setBossHeadIcon(picture: string): void;
  setBossName(name: string): void;
  /** A creature that a catcher may call, and the seconds it stays. */
  setAddMonstIcon(skinId: number, seconds: number): void;
  showMsgBox(show: boolean): void;

  // Warnings and tips
  /** A line of text that stays until it is hidden. */
  showTip(show: boolean, text?: string): void;
  setTipsLimitTime(show: boolean, text?: string, ms?: number): void;
  /** Takes the tip away. */
  setTipsTimer(): void;
  showRedScreenEffect(show: boolean): void;
  /** How loud the player's heart is, whether it races, and how loud the chase's music is over the castle's own: 0 to 1, in each tick. */
  hearDread(heart: number, isRacing: boolean, music: number): void;
  /** A glow at the screen's edges: somebody has noticed the player. */
  showRedScreen(): void;
  /** The marks of a catcher who has lost a sense. */
  showPerceivePar(show: boolean): void;
  showBlind(show: boolean): void;
  showPerceiveAudio(show: boolean): void;
  /** Whether catchers see and hear the player. */
  showRoleIndicationTip(seen: boolean, heard: boolean): void;
  /** Arrows towards whom the player's catcher hears, and marks of who has fallen, by their index. */
  updateIndicationPos(index: number, player: GameEntity, target: GameEntity, show: boolean): void;
  updateFallIndicationPos(index: number, catcher: GameEntity, target: GameEntity, show: boolean): void;
  showRoleIndication(show: boolean): void;
  /** Makes room for the marks of catchers that a skill reveals. */
  initTipIconinHide(show: boolean): void;
  setTipIconAlphainHide(show: boolean, self: GameEntity, monster: GameEntity, marked: boolean, alpha: boolean): void;

  // When it goes badly
  /** Taps against being turned into a puppet. */
  showStrugleView(show: boolean): void;
  /** Called with the record when those taps have ended, however they did. */
  setStrugleFinishEvent<Result>(onEnd: (record: Result) => void, record: Result): void;
  /** The player is out: a button that ends the match. */
  showGameFailView(show: boolean): void;
  setGameFailBtnClick(onPress: Press): void;
}
