import { CommonUtils } from "../../core/CommonUtils.ts";
import type { Handler } from "../../engine/base/EventDispatcher.ts";
import { FailGameUI } from "../../ui/item/FailGameUI.ts";

/** Panel for a player who is out of the match, with a button that leads to the results. */
export class FailGame extends FailGameUI {
  bindClick(handler: Handler, caller?: unknown): void {
    CommonUtils.addClick(this.btn_ok, handler, caller);
  }

  removeClick(): void {
    this.btn_ok.offAll();
  }

  showBtn(show: boolean): void {
    this.visible = show;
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
