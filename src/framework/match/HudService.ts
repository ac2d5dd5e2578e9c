import type { GameEntity } from "../entity/GameEntity.ts";
import type { PropObject } from "./PropObject.ts";

/** The row of buff icons; its ten slots are counted from 1. */
export interface BuffBoxService {
  setBuffIcon(slot: number, picture: string): void;
  /** Share of the buff's time, 0 to 1; -1 shows none. Slot -1 is nowhere. */
  drawBuffMask(slot: number, share: number): void;
  setBuffIconNum(count: number): void;
}

/** What is shown over the match. `show` says whether a part is seen at all. */
export interface HudService {
  readonly buffBox: BuffBoxService;
  /** The red screen has the look of a punishment for hiding too long. */
  isHidePunish: boolean;

  /** Lets go of the stick, too. */
  showRocker(show: boolean): void;
  showSneakBtn(show: boolean): void;
  /** The button's look while sneaking. */
  setSneakTxt(sneaking: boolean): void;
  showExHideBtn(show: boolean): void;
  showSkillBtn(show: boolean): void;
  showroleSelfSkillBtn(show: boolean): void;

  showPropBox(show: boolean): void;
  updatePropBox(props: readonly (PropObject | null)[]): void;
  showPropBtnAllMask(show: boolean): void;

  showControlMachineView(show: boolean): void;
  showGamePuzzle(show: boolean): void;
  showStrugleView(show: boolean): void;

  /** A line of text that stays until it is hidden. */
  showTip(show: boolean, text?: string): void;
  showRedScreenEffect(show: boolean): void;

  /** The player as a catcher: arrows towards characters, by their index. */
  updateIndicationPos(index: number, catcher: GameEntity, target: GameEntity, show: boolean): void;
  setTipIconAlphainHide(show: boolean, self: GameEntity, monster: GameEntity, marked: boolean, alpha: boolean): void;
  /** The player is heard, or seen, by a catcher. */
  showPerceiveAudio(show: boolean): void;
  showPerceiveSight(show: boolean): void;

  /** Timelines of the guided match. */
  playGuideAni(index: number, play: boolean, loop?: boolean): void;
  showGuideTxt(index: number, show: boolean): void;

  /** For looking into the game. */
  showHatred(id: number, total: number, hearing: number, sight: number, attribute: number, machine: number, most: number): void;
  showHatred2(id: number, total: number, hearing: number, sight: number, attribute: number, machine: number, most: number): void;
  showMonsterSurvivalTime(total: number, used: number): void;
  showSkillDebug(show: boolean, kind: number, ...values: unknown[]): void;
  showPreDis(text: string): void;
  showFallTarget(text: string): void;
  showTranTarget(text: string): void;
}
