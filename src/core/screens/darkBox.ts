import { assign } from "../../engine/base/assign.ts";
import { Node2D } from "../../engine/stage/Node2D.ts";
import { stage } from "../../engine/stage/stage.ts";
import { timer } from "../../engine/time/timer.ts";
import { tweens } from "../../engine/time/tweens.ts";
import { debugLog } from "../debugLog.ts";
import { Layer } from "./Layer.ts";
import { maskColor } from "./maskColor.ts";

const WIDTH = 1700;
/** ms after which a fade that was cut short gives the stage free. */
const SAFETY = 1000;

let box: Node2D | undefined;
/** Who waits for the present fade, and whether it is one to dark. */
let waiting: (() => void)[] = [];
let darkening = false;

function goOn(): void {
  const callers = waiting;
  waiting = [];
  for (const resolve of callers) resolve();
}

function coverStage(this: Node2D): void {
  this.width = Math.max(WIDTH, stage.width);
}

function hide(this: Node2D): void {
  this.visible = false;
}

/** The dark that covers everything while scenes change. */
export const darkBox = {
  initMaskBox(): void {
    if (box) return;
    box = new Node2D();
    assign(box, { height: stage.height, bgColor: maskColor, visible: false, zOrder: Layer.curtain });
    coverStage.call(box);
    stage.on("resize", box, coverStage);
    // Nothing beneath the dark takes touches.
    box.on("mousedown", box, () => debugLog("touch on the dark"));
    stage.addChild(box);
  },

  /**
   * Fades to dark, or back; ends with the fade. When another fade begins before that, it ends with that one,
   * or at once if that one goes the other way. Times in ms.
   */
  playDarkPageAni(dark: boolean, duration = 300, delay = 100): Promise<void> {
    const node = box;
    if (!node) return Promise.resolve();
    tweens.stopAll(node);
    timer.clearAll(node);
    if (dark !== darkening) goOn();
    darkening = dark;
    node.alpha = dark ? 0 : 1;
    node.visible = node.mouseEnabled = true;
    if (!dark) timer.once(duration + SAFETY, node, hide);
    return new Promise((resolve) => {
      waiting.push(resolve);
      const onDone = () => {
        node.visible = dark;
        goOn();
      };
      // What is seen again can be pressed.
      const onStep = () => (node.mouseEnabled = dark);
      tweens.to(node, { alpha: dark ? 1 : 0 }, duration, { delay, onStep, onDone });
    });
  },
};
