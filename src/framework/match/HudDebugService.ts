/** Debug texts and tools of a match. */
export interface HudDebugService {
  showHatred(
    id: number,
    total: number,
    hearing: number,
    sight: number,
    attribute: number,
    machine: number,
    most: number,
  ): void;
  showHatred2(
    id: number,
    total: number,
    hearing: number,
    sight: number,
    attribute: number,
    machine: number,
    most: number,
  ): void;
  /** Both in seconds. */
  showMonsterSurvivalTime(total: number, used: number): void;
  showSkillDebug(show: boolean, kind: number, ...values: unknown[]): void;
  showPreDis(text: string): void;
  showFallTarget(text: string): void;
  showTranTarget(text: string): void;
  showCurAction(text: string): void;
  showMachineState(text: string, index: number): void;
  /** Name of the inspected character. An empty text hides the label. */
  showCheckPlayer(text: string): void;
  setCheckPlayerClick(onPress: () => void): void;
  /** Draws a line to a point of the stage, with a frame around its end. */
  drawLine3(x1: number, y1: number, x2: number, y2: number, width?: number): void;
  showLine3(show: boolean): void;

  /** Panel with debug tools. */
  showGuaBtn(show: boolean): void;
  setGuideLineBtnClick(onPress: () => void): void;
  setCheckBtnClick(onPress: () => void): void;
  setGetClick(onPress: () => void): void;
  setChangeClick(onPress: () => void): void;
  setSpeedClick(onPress: () => void): void;
  /** `onHold` is called in each tick while the button is held. */
  setSprintClick(onHold: () => void): void;
  setaiPauseClick(onPress: (index: number, paused: boolean) => void): void;
  setBossaiPauseClick(onPress: () => void): void;
  setreviveHpClick(onPress: () => void): void;
}
