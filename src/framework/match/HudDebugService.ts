/** What developers see and press in a match. */
export interface HudDebugService {
  showHatred(id: number, total: number, hearing: number, sight: number, attribute: number, machine: number, most: number): void;
  showHatred2(id: number, total: number, hearing: number, sight: number, attribute: number, machine: number, most: number): void;
  /** Seconds. */
  showMonsterSurvivalTime(total: number, used: number): void;
  showSkillDebug(show: boolean, kind: number, ...values: unknown[]): void;
  showPreDis(text: string): void;
  showFallTarget(text: string): void;
  showTranTarget(text: string): void;
  showCurAction(text: string): void;
  showMachineState(text: string, index: number): void;
  /** Whom a developer watches; an empty text hides it. */
  showCheckPlayer(text: string): void;
  setCheckPlayerClick(onPress: () => void): void;
  /** A red line to a point of the stage, with a frame around who stands there. */
  drawLine3(x1: number, y1: number, x2: number, y2: number, width?: number): void;
  showLine3(show: boolean): void;

  /** The panel of tools. */
  showGuaBtn(show: boolean): void;
  setGuideLineBtnClick(onPress: () => void): void;
  setCheckBtnClick(onPress: () => void): void;
  setGetClick(onPress: () => void): void;
  setChangeClick(onPress: () => void): void;
  setSpeedClick(onPress: () => void): void;
  /** Called in each tick while it is held. */
  setSprintClick(onHold: () => void): void;
  setaiPauseClick(onPress: (index: number, paused: boolean) => void): void;
  setBossaiPauseClick(onPress: () => void): void;
  setreviveHpClick(onPress: () => void): void;
}
