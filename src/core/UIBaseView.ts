import { callSafely } from "../engine/base/callSafely.ts";
import type { Handler } from "../engine/base/EventDispatcher.ts";
import type { Node2D } from "../engine/stage/Node2D.ts";
import { stage } from "../engine/stage/stage.ts";
import { View } from "../engine/stage/View.ts";
import { runningTimer } from "../engine/time/runningTimer.ts";
import { timer } from "../engine/time/timer.ts";
import { CommonUtils } from "./CommonUtils.ts";
import type { EventPayloads } from "./EventPayloads.ts";
import { GlobalEvents } from "./GlobalEvents.ts";
import { TweenTimeline } from "./TweenTimeline.ts";

/** Base class of screens and widgets with listeners or timers, which are removed with the view. */
export class UIBaseView extends View {
  /** Value for the listeners of `addCloseCall`. */
  closeData: unknown;
  private closeCalls: [call: Handler | null | undefined, caller: unknown][] = [];

  /** Adds a listener for a global event. */
  regEvent<Name extends keyof EventPayloads>(name: Name, handler: (...payload: EventPayloads[Name]) => unknown): void {
    GlobalEvents.instance.on(name, this, handler);
  }

  /** See `CommonUtils.addClick`. */
  regClick(node: Node2D, handler: Handler, once?: boolean, interval?: number, args?: readonly unknown[]): void {
    CommonUtils.addClick(node, handler, this, once, interval, args);
  }

  /** Adds a function that is called with `closeData` after the screen was closed. */
  addCloseCall(call: Handler | null | undefined, caller: unknown): void {
    this.closeCalls.push([call, caller]);
  }

  /** Called when another screen opens above. */
  onHide(): void {}

  /** Called when the screen is on top again. */
  onShow(): void {}

  override destroy(): void {
    if (this.destroyed) return;
    TweenTimeline.clearTree(this);
    super.destroy();
    GlobalEvents.instance.offAllCaller(this);
    stage.offAllCaller(this);
    for (const [call, caller] of this.closeCalls) if (call) callSafely(caller, call, [this.closeData]);
    timer.clearAll(this);
    runningTimer.clearAll(this);
    this.closeCalls = [];
    this.closeData = undefined;
  }
}
