import { assign } from "../../engine/base/assign.ts";
import { Node2D } from "../../engine/stage/Node2D.ts";
import { stage } from "../../engine/stage/stage.ts";
import { timer } from "../../engine/time/timer.ts";
import { tweens } from "../../engine/time/tweens.ts";
import { debugLog } from "../debugLog.ts";
import { Layer } from "./Layer.ts";
import { maskColor } from "./maskColor.ts";

const MIN_WIDTH = 1700;
/** Time after which an interrupted fade from black is removed, in ms. */
const MAX_OVERTIME = 1000;

let box: Node2D | undefined;
/** Calls that wait for the current fade. */
let pendingCalls: (() => void)[] = [];
/** Whether the current fade goes to black. */
let isDarkening = false;

function resolvePending(): void {
  const callers = pendingCalls;
  pendingCalls = [];
  for (const resolve of callers) resolve();
}

function coverStage(this: Node2D): void {
  this.width = Math.max(MIN_WIDTH, stage.width);
}

function hide(this: Node2D): void {
  this.visible = false;
}

/** Black overlay for fades between scenes. */
export const darkBox = {
  initMaskBox(): void {
    if (box) return;
    box = new Node2D();
    assign(box, { height: stage.height, bgColor: maskColor, visible: false, zOrder: Layer.curtain });
    coverStage.call(box);
    stage.on("resize", box, coverStage);
    // Blocks touches.
    box.on("mousedown", box, () => debugLog("touch on the dark"));
    stage.addChild(box);
  },

  /**
   * Fades to black or back. Resolves with the end of the fade; if another one interrupts it, with the end of that, or
   * at once if that goes the other way. Times are in ms.
   */
  playDarkPageAni(dark: boolean, duration = 300, delay = 100): Promise<void> {
    const node = box;
    if (!node) return Promise.resolve();
    tweens.stopAll(node);
    timer.clearAll(node);
    if (dark !== isDarkening) resolvePending();
    isDarkening = dark;
    node.alpha = dark ? 0 : 1;
    node.visible = node.mouseEnabled = true;
    if (!dark) timer.once(duration + MAX_OVERTIME, node, hide);
    return new Promise((resolve) => {
      pendingCalls.push(resolve);
      const onDone = () => {
        node.visible = dark;
        resolvePending();
      };
      // Touches are allowed as soon as the stage becomes visible.
      const onStep = () => (node.mouseEnabled = dark);
      tweens.to(node, { alpha: dark ? 1 : 0 }, duration, { delay, onStep, onDone });
    });
  },
};
