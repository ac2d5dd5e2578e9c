import { TweenTimeline } from "../../core/TweenTimeline.ts";
import { TransferBtnUI } from "../../ui/item/TransferBtnUI.ts";
import { coolDownButton } from "../hud/buttons/coolDownButton.ts";
import { UiTweenEffects } from "../hud/buttons/UiTweenEffects.ts";

/** Of the button while beginners would waste the circle. */
const DIM = 0.45;

/** Lay the circle that turns who lies in it into a puppet. */
export class TransferBtn extends coolDownButton(TransferBtnUI, { pie: { x: 43, y: 43, radius: 50 } }) {
  /** It looks ready only while somebody lies there. */
  invite(isOfUse: boolean): void {
    this.alpha = isOfUse ? 1 : DIM;
    this.shake(isOfUse);
  }

  /** Draws the eye to it, until it is pressed. Not while it rests. */
  shake(on: boolean): void {
    TweenTimeline.clear(this.btn);
    this.btn.rotation = 0;
    if (on && !this.skillMask.visible) UiTweenEffects.shake(this.btn);
  }

  override resetBtnState(): void {
    super.resetBtnState();
    this.alpha = 1;
    this.shake(false);
  }

  override onClick(): void {
    this.shake(false);
    super.onClick();
  }
}

declare module "../../engine/stage/LayoutRecord.ts" {
  interface RuntimeClasses {
    "script/component/TransferBtn": TransferBtn;
  }
}
