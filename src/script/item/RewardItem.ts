import { RewardItemUI } from "../../ui/item/RewardItemUI.ts";
import { rewardLook } from "../rewards/rewardLook.ts";

/** Cell with the picture, name and number of a reward. */
export class RewardItem extends RewardItemUI {
  /** `extra`: mastery points of a match. */
  setItem(id: number, num: number, extra = 0): void {
    this.glowBox.visible = true;
    this.ani1.play(0, false);
    const look = rewardLook({ id, num }, extra);
    if (!look) return;
    this.theObj.skin = look.picture;
    this.theObj.scaleX = this.theObj.scaleY = look.scale;
    this.name_txt.text = look.text;
  }

  /** Ends the animation. Called when the next reward appears. */
  recover(): void {
    this.ani1.stop();
    this.iconBox.visible = true;
    this.ani2.play(0, false);
  }
}
