import { CommonUtils } from "../../core/CommonUtils.ts";
import type { Handler } from "../../engine/base/EventDispatcher.ts";
import { tweens } from "../../engine/time/tweens.ts";
import { FailGameUI } from "../../ui/item/FailGameUI.ts";

/** ms for which the verdict is read, and in which it fades: then one sees how the others fare. */
const VERDICT = 3000;
const FADE = 600;

/** The player is out of the match and may leave it. */
export class FailGame extends FailGameUI {
  bindClick(handler: Handler, caller?: unknown): void {
    CommonUtils.addClick(this.btn_ok, handler, caller);
  }

  removeClick(): void {
    this.btn_ok.offAll();
  }

  showBtn(show: boolean): void {
    this.visible = show;
    tweens.stopAll(this.verdict);
    this.verdict.alpha = 1;
    if (show) tweens.to(this.verdict, { alpha: 0 }, FADE, { delay: VERDICT });
  }

  protected override onDestroy(): void {
    super.onDestroy();
    tweens.stopAll(this.verdict);
  }

  resetBtnState(): void {
    this.showBtn(false);
  }
}

declare module "../../engine/stage/LayoutRecord.ts" {
  interface RuntimeClasses {
    "script/component/FailGame": FailGame;
  }
}
