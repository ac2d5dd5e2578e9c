import type { Node2D } from "../../engine/stage/Node2D.ts";
import { stage } from "../../engine/stage/stage.ts";
import { timer } from "../../engine/time/timer.ts";
import { GuideCaption } from "../../framework/match/GuideCaption.ts";
import type { HudGuideService } from "../../framework/match/HudGuideService.ts";
import type { Hud } from "./Hud.ts";

/** Least distance of a line's end from the stage's edges, in pixels. */
const LINE_MARGIN = 30;

/** Part of the way between two coordinates that lies within the margin, from 0 to 1. */
function shareWithin(from: number, to: number, size: number): number {
  const edge = Math.min(Math.max(to, LINE_MARGIN), size - LINE_MARGIN);
  return edge === to ? 1 : Math.min(1, Math.max(0, (edge - from) / (to - from)));
}

type Lines = Record<`guideLine${number}` | `guide_p${number}`, Node2D | undefined>;

/** Draws a line between two points of the stage. An end outside the stage moves to the edge, where its spot shows the direction. */
function draw(
  line: Node2D | undefined,
  spot: Node2D | undefined,
  points: readonly number[],
  colour: string,
  width: number,
): void {
  if (!line || !spot) return;
  const [x1, y1, x2, y2] = points;
  const share = Math.min(shareWithin(x1, x2, stage.width), shareWithin(y1, y2, stage.height));
  const begin = line.stageToLocal({ x: x1, y: y1 });
  const end = line.stageToLocal({ x: x1 + (x2 - x1) * share, y: y1 + (y2 - y1) * share });
  line.graphics.clear();
  line.graphics.line(begin.x, begin.y, end.x, end.y, colour, width);
  spot.x = end.x;
  spot.y = end.y;
}

/** HUD operations for the tutorial and for guide lines. */
export function hudGuide(hud: Hud): HudGuideService {
  const { view } = hud;
  const { guideView } = view;
  const lines = view as unknown as Lines;
  /** Buttons at which the fingers of captions point. */
  const aims = {
    [GuideCaption.work]: () => guideView.aim(GuideCaption.work, guideView.cAni4, view.install_btn),
    [GuideCaption.prop]: () => guideView.aim(GuideCaption.prop, guideView.cAni17, view.propBox.propBtn1),
    [GuideCaption.skill]: () => guideView.aim(GuideCaption.skill, guideView.cAni18, view.skill_btn.btn),
  } as Partial<Record<number, () => void>>;

  return {
    showGuideBg: (show) => guideView.showBackground(show),
    showGuideTxt(index, show) {
      guideView.showCaption(index, show);
      if (show) aims[index]?.();
    },
    showGuideTxtByTime(index, ms) {
      guideView.showCaption(index, true);
      timer.once(ms, hud, () => guideView.showCaption(index, false));
    },
    getGuideTxtVisible: (index) => guideView.caption(index)?.visible ?? false,
    hideAllGuideTxt: () => guideView.hideCaptions(),
    breathGuideTxt: (index, on) => guideView.breathe(index, on),
    showGuideHead: (picture, name) => guideView.showHead(picture, name),
    setGuideHealth: (share) => guideView.drawHealth(share),
    showGuideTxtBoard: () => guideView.playTitle(),
    hideGuideTxtBoard: () => guideView.endTitle(),
    playGuideAni: (index, play, loop) => guideView.playHint(index, play, loop),
    playGuideCustomAni: (index, play, loop) => guideView.playFinger(index, play, loop),

    drawLine2: (x1, y1, x2, y2, colour, width, index) =>
      draw(lines[`guideLine${index}`], lines[`guide_p${index}`], [x1, y1, x2, y2], colour, width),
    showLine2(show, index) {
      for (const part of [lines[`guideLine${index}`], lines[`guide_p${index}`]]) if (part) part.visible = show;
    },
  };
}
