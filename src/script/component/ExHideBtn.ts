import { ExHideBtnUI } from "../../ui/item/ExHideBtnUI.ts";
import { shiningButton } from "../hud/buttons/shiningButton.ts";

/** Leave the hide point, where the air lasts only for a while. */
export class ExHideBtn extends shiningButton(ExHideBtnUI) {
  showAir(seconds: number): void {
    this.air.text = seconds > 0 ? `还能躲${seconds}秒` : "";
  }

  override resetBtnState(): void {
    super.resetBtnState();
    this.showAir(0);
  }
}

declare module "../../engine/stage/LayoutRecord.ts" {
  interface RuntimeClasses {
    "script/component/ExHideBtn": ExHideBtn;
  }
}
