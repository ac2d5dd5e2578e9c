/** Captions, hints and guide lines of the tutorial. Their numbers begin at 1; missing numbers are ignored. */
export interface HudGuideService {
  showGuideBg(show: boolean): void;
  showGuideTxt(index: number, show: boolean): void;
  /** Shows a caption for some ms. */
  showGuideTxtByTime(index: number, ms: number): void;
  getGuideTxtVisible(index: number): boolean;
  hideAllGuideTxt(): void;
  breathGuideTxt(index: number, on: boolean): void;
  /** Head icon of the player with a health ring. `share`: remaining health from 0 to 1. */
  showGuideHead(picture: string, name: string): void;
  setGuideHealth(share: number): void;
  /** Plays the opening title. Resolves when it has ended or was skipped. */
  showGuideTxtBoard(): Promise<void>;
  hideGuideTxtBoard(): void;
  /** Plays a timeline from its start, or stops it. */
  playGuideAni(index: number, play: boolean, loop?: boolean): void;
  /** Plays or stops the animation of a tapping finger. */
  playGuideCustomAni(index: number, play: boolean, loop?: boolean): void;

  /** Draws a guide line between two points of the stage, with a spot at its end. */
  drawLine2(x1: number, y1: number, x2: number, y2: number, colour: string, width: number, index: number): void;
  showLine2(show: boolean, index: number): void;
}
