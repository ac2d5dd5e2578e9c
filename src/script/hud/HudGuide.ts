import type { HudGuideService } from "../../framework/match/HudGuideService.ts";
import type { Node2D } from "../../engine/stage/Node2D.ts";
import { timer } from "../../engine/time/timer.ts";
import { HudDebug } from "./HudDebug.ts";

type Lines = Record<`guideLine${number}` | `guide_p${number}`, Node2D | undefined>;

/** What teaches a newcomer, and lines to follow. */
export class HudGuide extends HudDebug implements HudGuideService {
  showGuideBg(show: boolean): void {
    this.view.guideView.showBackground(show);
  }

  showGuideTxt(index: number, show: boolean): void {
    this.view.guideView.showCaption(index, show);
  }

  showGuideTxtByTime(index: number, ms: number): void {
    this.showGuideTxt(index, true);
    timer.once(ms, this, () => this.showGuideTxt(index, false));
  }

  getGuideTxtVisible(index: number): boolean {
    return this.view.guideView.caption(index)?.visible ?? false;
  }

  hideAllGuideTxt(): void {
    this.view.guideView.hideCaptions();
  }

  breathGuideTxt(index: number, on: boolean): void {
    this.view.guideView.breathe(index, on);
  }

  showGuideHead(picture: string, name: string): void {
    this.view.guideView.showHead(picture, name);
  }

  setGuideHealth(share: number): void {
    this.view.guideView.drawHealth(share);
  }

  showGuideTxtBoard(): Promise<void> {
    return this.view.guideView.playTitle();
  }

  hideGuideTxtBoard(): void {
    this.view.guideView.endTitle();
  }

  playGuideAni(index: number, play: boolean, loop?: boolean): void {
    this.view.guideView.playHint(index, play, loop);
  }

  playGuideCustomAni(index: number, play: boolean, loop?: boolean): void {
    this.view.guideView.playFinger(index, play, loop);
  }

  drawGuideLine(x1: number, y1: number, x2: number, y2: number, colour: string, width = 2): void {
    this.draw(this.view.guideLine, this.view.guide_p, [x1, y1, x2, y2], colour, width);
  }

  showGuideLine(show: boolean): void {
    this.view.guideLine.visible = this.view.guide_p.visible = show;
  }

  drawLine2(x1: number, y1: number, x2: number, y2: number, colour: string, width: number, index: number): void {
    this.draw(this.lines[`guideLine${index}`], this.lines[`guide_p${index}`], [x1, y1, x2, y2], colour, width);
  }

  showLine2(show: boolean, index: number): void {
    for (const part of [this.lines[`guideLine${index}`], this.lines[`guide_p${index}`]]) if (part) part.visible = show;
  }

  private get lines(): Lines {
    return this.view as unknown as Lines;
  }

  /** The line begins inside the match screen; its end is a point of the stage. */
  private draw(line: Node2D | undefined, spot: Node2D | undefined, points: readonly number[], colour: string, width: number): void {
    if (!line || !spot) return;
    const [x1, y1, x2, y2] = points;
    const end = line.stageToLocal({ x: x2, y: y2 });
    line.graphics.clear();
    line.graphics.line(x1, y1, end.x, end.y, colour, width);
    spot.x = end.x;
    spot.y = end.y;
  }
}
