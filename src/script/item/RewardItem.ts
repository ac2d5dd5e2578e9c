import { RewardItemUI } from "../../ui/item/RewardItemUI.ts";
import { rewardLook } from "../rewards/rewardLook.ts";

/** A reward: its picture with name and number. */
export class RewardItem extends RewardItemUI {
  /** `extra`: the mastery points that a match gave. */
  setItem(id: number, num: number, extra = 0): void {
    this.glowBox.visible = true;
    this.ani1.play(0, false);
    const look = rewardLook({ id, num }, extra);
    if (!look) return;
    this.theObj.skin = look.picture;
    this.theObj.scaleX = this.theObj.scaleY = look.scale;
    this.name_txt.text = look.text;
  }

  /** Comes to rest, when the next reward appears. */
  recover(): void {
    this.ani1.stop();
    this.iconBox.visible = true;
    this.ani2.play(0, false);
  }
}
