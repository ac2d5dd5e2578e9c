import type { Node2D } from "../../engine/stage/Node2D.ts";
import { timer } from "../../engine/time/timer.ts";
import type { HudGuideService } from "../../framework/match/HudGuideService.ts";
import type { Hud } from "./Hud.ts";

type Lines = Record<`guideLine${number}` | `guide_p${number}`, Node2D | undefined>;

/** The line begins inside the match screen; its end is a point of the stage. */
function draw(line: Node2D | undefined, spot: Node2D | undefined, points: readonly number[], colour: string, width: number): void {
  if (!line || !spot) return;
  const [x1, y1, x2, y2] = points;
  const end = line.stageToLocal({ x: x2, y: y2 });
  line.graphics.clear();
  line.graphics.line(x1, y1, end.x, end.y, colour, width);
  spot.x = end.x;
  spot.y = end.y;
}

/** What teaches a newcomer, and lines to follow. */
export function hudGuide(hud: Hud): HudGuideService {
  const { view } = hud;
  const { guideView } = view;
  const lines = view as unknown as Lines;

  return {
    showGuideBg: (show) => guideView.showBackground(show),
    showGuideTxt: (index, show) => guideView.showCaption(index, show),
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

    drawGuideLine: (x1, y1, x2, y2, colour, width = 2) => draw(view.guideLine, view.guide_p, [x1, y1, x2, y2], colour, width),
    showGuideLine: (show) => (view.guideLine.visible = view.guide_p.visible = show),
    drawLine2: (x1, y1, x2, y2, colour, width, index) =>
      draw(lines[`guideLine${index}`], lines[`guide_p${index}`], [x1, y1, x2, y2], colour, width),
    showLine2(show, index) {
      for (const part of [lines[`guideLine${index}`], lines[`guide_p${index}`]]) if (part) part.visible = show;
    },
  };
}
