import { assign } from "../../engine/base/assign.ts";
import { createView } from "../../engine/stage/createView.ts";
import { Node2D } from "../../engine/stage/Node2D.ts";
import { stage } from "../../engine/stage/stage.ts";
import { tweens } from "../../engine/time/tweens.ts";
import { contentScale } from "../contentScale.ts";
import { FloatTip } from "../FloatTip.ts";
import { Layer } from "./Layer.ts";

const AT_ONCE = 3;
const WIDTH = 800;
/** Pixels that a bar rises for the next one, and ms that it takes. */
const STEP = 74;
const RISE = 150;
/** Pixels below the stage's middle; in a match, where doors and foes are there and above it, smaller and below the upper edge. */
const USUAL = { centerY: -20, size: 1 };
const IN_MATCH = { centerY: -228, size: 0.8 };

/** Makes a row of tips at this height, as large as the screens' content: older ones rise. What is said again pops up anew. What comes while all its bars are busy is dropped. */
function tipRow(y: number) {
  const box = assign(new Node2D(), { centerY: USUAL.centerY });
  let size = USUAL.size;
  let free: FloatTip[] | undefined;
  const shown: FloatTip[] = [];

  const createBars = (): FloatTip[] => {
    assign(stage.addChild(box), { zOrder: Layer.tips, width: WIDTH, height: 0, centerX: 0 });
    return Array.from({ length: AT_ONCE }, () => {
      const bar = box.addChild(createView(FloatTip));
      return assign(bar, { alpha: 0, anchorX: 0.5, anchorY: 0.5, x: WIDTH / 2, y, visible: false });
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
      same.y = y - STEP * (shown.length - 1 - shown.indexOf(same));
      return play(same, hold);
    }
    const bar = (free ??= createBars()).shift();
    if (!bar) return;
    shown.forEach((older, i) => tweens.to(older, { y: y - STEP * (shown.length - i) }, RISE));
    shown.push(bar);
    box.scaleX = box.scaleY = contentScale() * size;
    assign(bar, { text, y, visible: true });
    play(bar, hold);
  };
  const place = (look: typeof USUAL) => {
    box.centerY = look.centerY;
    size = look.size;
  };
  return { place, show, clear };
}

/** The lower ones leave the dial of a machine free. */
const [middle, below] = [tipRow(0), tipRow(280)];

/** Short messages over everything. `hold`: ms before they fade. */
export const tips = {
  showTips: middle.show,
  showTipsDown: below.show,
  raiseTips: (isMatch: boolean): void => middle.place(isMatch ? IN_MATCH : USUAL),
  /** For what lies over the middle of the stage. */
  clearTips(): void {
    middle.clear();
    below.clear();
  },
};
