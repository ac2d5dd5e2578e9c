import { CommonUtils } from "../../../core/CommonUtils.ts";
import { TweenTimeline } from "../../../core/TweenTimeline.ts";
import type { Handler } from "../../../engine/base/EventDispatcher.ts";
import type { ViewClass } from "../../../engine/stage/ViewClass.ts";
import { UiTweenEffects } from "./UiTweenEffects.ts";
import { type ShiningParts, showWithShine } from "./showWithShine.ts";

/** Mixin for a button that is visible only while its action is possible. */
export function shiningButton<Layout extends ViewClass<ShiningParts>>(Layout: Layout) {
  return class ShiningButton extends Layout {
    lastState = false;

    /** The handler receives `args`, then the event. */
    bindClick(handler: Handler, caller?: unknown, args: readonly unknown[] = []): void {
      CommonUtils.addClick(this, handler, caller, false, undefined, args);
    }

    removeClick(): void {
      this.offAll();
    }

    /** `isTaken`: another character uses the target, so the button is grey and appears without an effect. */
    showBtn(show: boolean, isTaken = false): void {
      showWithShine(this, show && !isTaken);
      this.btn.gray = isTaken;
      if (!show || !isTaken) return;
      this.ani1.gotoAndStop(this.ani1.lastFrame);
      this.visible = this.btn.visible = true;
    }

    /** Starts or stops pulsing. */
    breathe(on: boolean): void {
      TweenTimeline.clear(this.btn);
      this.ani1.gotoAndStop(this.ani1.lastFrame);
      if (on) UiTweenEffects.breathe(this.btn);
    }

    resetBtnState(): void {
      this.breathe(false);
      this.showBtn(false);
    }
  };
}
