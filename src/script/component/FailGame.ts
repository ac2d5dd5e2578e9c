import { CommonUtils } from "../../core/CommonUtils.ts";
import type { Handler } from "../../engine/base/EventDispatcher.ts";
import { tweens } from "../../engine/time/tweens.ts";
import { FailGameUI } from "../../ui/item/FailGameUI.ts";

/** ms for which the banner is read, and in which it fades. */
const READING_TIME = 4000;
const FADE = 600;

/** Panel for a player who is out of the match. The banner says so once; the button that leads to the results stays. */
export class FailGame extends FailGameUI {
  bindClick(handler: Handler, caller?: unknown): void {
    CommonUtils.addClick(this.btn_ok, handler, caller);
  }

  removeClick(): void {
    this.btn_ok.offAll();
  }

  showBtn(show: boolean): void {
    this.visible = show;
    tweens.stopAll(this.banner);
    this.banner.alpha = 1;
    if (show) tweens.to(this.banner, { alpha: 0 }, FADE, { delay: READING_TIME });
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
