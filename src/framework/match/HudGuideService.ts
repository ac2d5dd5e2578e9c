/** What teaches a newcomer: captions and hints counted from 1, missing ones are skipped, and lines to follow. */
export interface HudGuideService {
  showGuideBg(show: boolean): void;
  showGuideTxt(index: number, show: boolean): void;
  /** Hides it again after some ms. */
  showGuideTxtByTime(index: number, ms: number): void;
  getGuideTxtVisible(index: number): boolean;
  hideAllGuideTxt(): void;
  breathGuideTxt(index: number, on: boolean): void;
  /** The player's head, with a ring that shows how much of its health is left, from 0 to 1. */
  showGuideHead(picture: string, name: string): void;
  setGuideHealth(share: number): void;
  /** The opening title; ends with it, or when it is skipped. */
  showGuideTxtBoard(): Promise<void>;
  hideGuideTxtBoard(): void;
  /** Plays a timeline from its start, or stops it. */
  playGuideAni(index: number, play: boolean, loop?: boolean): void;
  /** The same for a finger that taps. */
  playGuideCustomAni(index: number, play: boolean, loop?: boolean): void;

  /** One of several lines between two points of the stage, with a mark at the second one. */
  drawLine2(x1: number, y1: number, x2: number, y2: number, colour: string, width: number, index: number): void;
  showLine2(show: boolean, index: number): void;
}
