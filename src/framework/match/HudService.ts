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

type Press = () => void;
/** Returns whether the action has begun. Only then the button starts its cool-down. */
type Deed = () => boolean;

/**
 * The match screen, as match code sees it. `show` shows or hides a widget. Each binding replaces the earlier handler.
 * Times in ms.
 */
export interface HudService extends HudGuideService, HudDebugService {
  readonly buffBox: BuffBoxService;
  /** Whether the red screen shows the punishment for hiding too long. */
  isHidePunish: boolean;

  // The whole screen
  /** Sets the 3D scene below all widgets. Undefined removes it. */
  showWorld(scene: Scene3D | undefined, camera?: Camera3D): void;
  /** Shows or hides the whole match screen with its 3D scene. */
  showView(show: boolean): void;
  /** Adapts the layout to the kind of match. Called at each start. */
  setPattern(kind: PatternType): void;
  hideAll(): void;
  /** Hides and resets all widgets. */
  clearView(): void;
  /** Plays a dark flash between two shots. */
  playBlackMask(): void;
  /** Plays the countdown before a match. */
  playStartGameTimeAni(startFrame?: number): void;

  // Stick and camera
  /** Also ends a running drag. */
  showRocker(show: boolean): void;
  /** `onMove` is called in each tick of a drag. `degrees`: 0 is down, 90 right, 180 up, 270 left, -1 at rest. `strength`: from 0 to 1. */
  addRockerControl(onMove: (degrees: number, strength: number) => void): void;
  /** Ends a running drag. The handler stays bound. */
  removeRockerControl(): void;
  /** Plays the hint animation of the joystick, until it is touched or `endMoveAni` is called. */
  playMoveAni(): void;
  endMoveAni(): void;
  /** Area in which drags turn the camera. */
  readonly touchArea: Node2D;
  /** The handler is called once, at the next press: with 1 for the joystick, with 2 for the camera area. */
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
  /** Disables the skill button, or enables it again. */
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
  /** Dims the buttons of a hunter who is busy with an action. */
  dimDeeds(isBusy: boolean): void;
  /** Calls `then`, after a video if one is due. The video need not be watched to its end. */
  showCallVideo(then: () => void): void;

  // Buttons that belong to a place. `isTaken`: another character uses the place
  showBtnBox(show: boolean): void;
  showHideBtn(show: boolean, isTaken?: boolean): void;
  setHideBtnClick(onPress: Press): void;
  breathHideBtn(on: boolean): void;
  showExHideBtn(show: boolean): void;
  setExHideBtnClick(onPress: Press): void;
  /** Repeats its shine, once or every two seconds. */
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
  /** Switches the picture of the sneak button. */
  setSneakTxt(sneaking: boolean): void;

  // Props and buffs
  showPropBox(show: boolean): void;
  showPropBoxWithAni(show: boolean, ms?: number): void;
  updatePropBox(props: readonly (PropObject | null)[]): void;
  /** `slot` begins at 0. */
  setPropBtnClick(onPress: (slot: number) => boolean): void;
  setPropGridNum(count: number): void;
  showPropBtnAllMask(show: boolean): void;
  /** Shows the prohibition mark over a slot for some ms. `slot` begins at 1. */
  playPropBtnMaskAni(slot: 1 | 2 | 3, ms?: number): void;
  showBuffBox(show: boolean): void;
  showBuffBoxWithAni(show: boolean, ms?: number): void;

  // Machines
  showJewelBox(show: boolean): void;
  showJewelBoxWithAni(show: boolean): void;
  setJewelImg(slot: number, filled: boolean): void;
  /** Moves the crystal bar. `machineFill`: charge of the machine after the change. */
  setCrystalPro(amount: number, machineFill: number): void;
  /** The timing game of a crystal machine. `onEnd` is called once, however it ends. */
  showControlMachineView(show: boolean): void;
  setControlMachineFinish(
    onEnd: (state: TargetSlotState<MachineObject>) => void,
    entity: GameEntity,
    state: TargetSlotState<MachineObject>,
  ): void;
  /** Hides the game without ending it. */
  showGamePuzzle(show: boolean): void;
  /** Hides its content until the camera has reached the machine. */
  setGamePuzzleAlpha(): void;

  // Participants
  setHeadIcons(entities: readonly GameEntity[]): void;
  showHeadContainer(show: boolean): void;
  showHeadIconsWithAni(show: boolean): void;
  showBossHeadIcon(show: boolean): void;
  showBossHeadIconWithAni(show: boolean): void;
  setBossHeadIcon(picture: string): void;
  setBossName(name: string): void;
  /** Adds the icon of a creature that the hunter can summon. `seconds`: its lifetime. */
  setAddMonstIcon(skinId: number, seconds: number): void;
  showMsgBox(show: boolean): void;

  // Warnings and tips
  /** Shows a tip until it is hidden. */
  showTip(show: boolean, text?: string): void;
  setTipsLimitTime(show: boolean, text?: string, ms?: number): void;
  /** Hides the tip. */
  setTipsTimer(): void;
  showRedScreenEffect(show: boolean): void;
  /** Sets the volume of heartbeat and chase music, from 0 to 1. Called in each tick. */
  hearDread(heart: number, isRacing: boolean, music: number): void;
  /** Shows a steady glow at the screen's edges: a hunter has noticed the player. */
  showRedScreen(): void;
  /** Icons for a blinded or deafened player. */
  showPerceivePar(show: boolean): void;
  showBlind(show: boolean): void;
  showPerceiveAudio(show: boolean): void;
  /** Icons that show whether a hunter sees or hears the player. */
  showRoleIndicationTip(seen: boolean, heard: boolean): void;
  /** Arrows towards heard characters, and marks of fallen hiders. */
  updateIndicationPos(index: number, player: GameEntity, target: GameEntity, show: boolean): void;
  updateFallIndicationPos(index: number, catcher: GameEntity, target: GameEntity, show: boolean): void;
  showRoleIndication(show: boolean): void;
  /** Shows or hides the marks of revealed hunters. */
  initTipIconinHide(show: boolean): void;
  setTipIconAlphainHide(show: boolean, self: GameEntity, monster: GameEntity, marked: boolean, alpha: boolean): void;

  // Defeat
  /** Button to tap against the conversion to a puppet. */
  showStrugleView(show: boolean): void;
  /** `onEnd`: called with `record` when the struggle ends. */
  setStrugleFinishEvent<Result>(onEnd: (record: Result) => void, record: Result): void;
  /** Button that ends the match when the player has lost. */
  showGameFailView(show: boolean): void;
  setGameFailBtnClick(onPress: Press): void;
}
