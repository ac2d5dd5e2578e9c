import type { Handler } from "../../engine/base/EventDispatcher.ts";
import { assign } from "../../engine/base/assign.ts";
import type { Graphics2D } from "../../engine/stage/Graphics2D.ts";
import type { Node2D } from "../../engine/stage/Node2D.ts";
import { Picture } from "../../engine/stage/Picture.ts";
import type { View } from "../../engine/stage/View.ts";
import { tweens } from "../../engine/time/tweens.ts";
import { popInEase } from "../popInEase.ts";
import { TweenTimeline } from "../TweenTimeline.ts";
import { centreAnchor } from "./centreAnchor.ts";

const RED_POINT = "redPoint";

/** Small animations and marks for nodes. Times are in ms. */
export const nodeEffects = {
  /** Mode 0 fades the node in, mode 1 scales it up within half a second. */
  showDialog(node: Node2D, mode = 0, duration = 1000): void {
    if (mode === 0) {
      node.alpha = 0;
      tweens.to(node, { alpha: 1 }, duration, { ease: popInEase });
    } else if (mode === 1) {
      centreAnchor(node);
      node.scaleX = node.scaleY = 0;
      tweens.to(node, { scaleX: 1, scaleY: 1 }, 500, { ease: popInEase });
    }
  },

  /** Shakes the node after each pause, until its timelines are cleared. */
  shakeLoop(node: Node2D, pause = 2000, unit = 100): TweenTimeline {
    return TweenTimeline.get(node, { loop: true })
      .wait(pause)
      .to({ rotation: 14 }, unit)
      .to({ rotation: -14 }, unit * 1.6)
      .to({ rotation: 7 }, unit * 1.2)
      .to({ rotation: -7 }, unit * 0.8)
      .to({ rotation: 0 }, unit * 0.6);
  },

  /** Pulses twice by 20 pixels after each pause. */
  breatheLoop(node: Node2D, pause = 2000, duration = 200): TweenTimeline {
    const rest = node.scaleX;
    const wide = rest + 20 / Math.max(node.width, node.height);
    return TweenTimeline.get(node, { loop: true })
      .to({ scaleX: wide, scaleY: wide }, duration)
      .to({ scaleX: rest, scaleY: rest }, duration)
      .repeat(1, 2)
      .wait(pause);
  },

  /** Shows or hides the red mark for news in the top right corner. @agreed */
  setRedPoint(parent: Node2D, shown: boolean, top = 8, right = 1): void {
    const point = parent.getChildByName(RED_POINT);
    if (point) point.visible = shown;
    else if (shown) {
      const picture = new Picture();
      assign(picture, { skin: "game/game_redPoint.png", name: RED_POINT, top, right });
      parent.addChild(picture);
    }
  },

  /** @agreed */
  drawRoundRect(graphics: Graphics2D, width: number, height: number, radius: number): void {
    graphics.path(
      [
        ["moveTo", radius, 0],
        ["lineTo", width - radius, 0],
        ["arcTo", width, 0, width, radius, radius],
        ["lineTo", width, height - radius],
        ["arcTo", width, height, width - radius, height, radius],
        ["lineTo", radius, height],
        ["arcTo", 0, height, 0, height - radius, radius],
        ["lineTo", 0, radius],
        ["arcTo", 0, 0, radius, 0, radius],
        ["closePath"],
      ],
      "#000000",
    );
  },

  /** Calls a function when the view's nodes exist. */
  whenViewCreated(view: View, call: Handler, caller: unknown, ...args: unknown[]): void {
    if (view.viewCreated) call.apply(caller, args);
    else view.once("onViewCreated", caller, call, args);
  },
};
