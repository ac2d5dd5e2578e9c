import { assign } from "../../engine/base/assign.ts";
import { createView } from "../../engine/stage/createView.ts";
import { Node2D } from "../../engine/stage/Node2D.ts";
import { stage } from "../../engine/stage/stage.ts";
import { tweens } from "../../engine/time/tweens.ts";
import { contentScale } from "../contentScale.ts";
import { FloatTip } from "../FloatTip.ts";
import { Layer } from "./Layer.ts";

const MAX_TIPS = 3;
const ROW_WIDTH = 800;
const BAR_DISTANCE = 74;
const RISE_TIME = 150; // ms
/** Position relative to the stage's centre, and scale. */
const DEFAULT_PLACE = { centerY: -20, size: 1 };
/** Smaller and near the top, so that tips don't cover doors and hunters. */
const MATCH_PLACE = { centerY: -228, size: 0.8 };

/**
 * Creates a stack of tips at a height. Older tips move up; a repeated tip restarts; further tips are dropped while all
 * bars are in use.
 */
function tipRow(y: number) {
  const box = assign(new Node2D(), { centerY: DEFAULT_PLACE.centerY });
  let size = DEFAULT_PLACE.size;
  let free: FloatTip[] | undefined;
  const shown: FloatTip[] = [];

  const createBars = (): FloatTip[] => {
    assign(stage.addChild(box), { zOrder: Layer.tips, width: ROW_WIDTH, height: 0, centerX: 0 });
    return Array.from({ length: MAX_TIPS }, () => {
      const bar = box.addChild(createView(FloatTip));
      return assign(bar, { alpha: 0, anchorX: 0.5, anchorY: 0.5, x: ROW_WIDTH / 2, y, visible: false });
    });
  };

  const putBack = (bar: FloatTip) => {
    bar.visible = false;
    shown.splice(shown.indexOf(bar), 1);
    free!.push(bar);
  };

  const clear = (): void => {
    for (const bar of shown.slice()) {
      tweens.stopAll(bar);
      putBack(bar);
    }
  };

  const play = (bar: FloatTip, hold: number | undefined) => bar.play(() => putBack(bar), undefined, hold);

  const show = (text: string, hold?: number): void => {
    const same = shown.find((bar) => bar.text === text);
    if (same) {
      tweens.stopAll(same);
      same.y = y - BAR_DISTANCE * (shown.length - 1 - shown.indexOf(same));
      return play(same, hold);
    }
    const bar = (free ??= createBars()).shift();
    if (!bar) return;
    shown.forEach((older, i) => tweens.to(older, { y: y - BAR_DISTANCE * (shown.length - i) }, RISE_TIME));
    shown.push(bar);
    box.scaleX = box.scaleY = contentScale() * size;
    assign(bar, { text, y, visible: true });
    play(bar, hold);
  };
  const place = (at: typeof DEFAULT_PLACE) => {
    box.centerY = at.centerY;
    size = at.size;
  };
  return { place, show, clear };
}

/** The lower stack leaves room for the dial of a machine. */
const [upper, lower] = [tipRow(0), tipRow(280)];

/** Short messages above all screens. `hold`: time until they fade, in ms. */
export const tips = {
  showTips: upper.show,
  showTipsDown: lower.show,
  raiseTips: (isMatch: boolean): void => upper.place(isMatch ? MATCH_PLACE : DEFAULT_PLACE),
  /** Removes all tips. */
  clearTips(): void {
    upper.clear();
    lower.clear();
  },
};
