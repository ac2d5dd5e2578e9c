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

/** Base of all screens, and of widgets that listen or have timers: what one of them registers ends with it. */
export class UIBaseView extends View {
  /** Handed to those who wait for this screen to close. */
  closeData: unknown;
  private closeCalls: [call: Handler | null | undefined, caller: unknown][] = [];

  /** Listens on the global event bus. */
  regEvent<Name extends keyof EventPayloads>(name: Name, handler: (...payload: EventPayloads[Name]) => unknown): void {
    GlobalEvents.instance.on(name, this, handler);
  }

  /** See `CommonUtils.addClick`. */
  regClick(node: Node2D, handler: Handler, once?: boolean, interval?: number, args?: readonly unknown[]): void {
    CommonUtils.addClick(node, handler, this, once, interval, args);
  }

  /** Called with `closeData` when this screen is gone. */
  addCloseCall(call: Handler | null | undefined, caller: unknown): void {
    this.closeCalls.push([call, caller]);
  }

  /** Another screen has opened over this one. */
  onHide(): void {}

  /** This screen is the top one again. */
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
