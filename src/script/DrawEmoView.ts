import { UserData } from "../account/UserData.ts";
import { ScreenTable } from "../core/ScreenTable.ts";
import { UIManager } from "../core/UIManager.ts";
import { DrawEmoViewUI } from "../ui/view/DrawEmoViewUI.ts";
import { bindMainButton } from "./buttons/bindMainButton.ts";
import type { RewardEntry } from "../account/grantRewards.ts";
import { watchVideo } from "./rewards/watchVideo.ts";

/** Dialog of the demon card. The player continues with a video, once a day without one, or loses the collected goods. */
export class DrawEmoView extends DrawEmoViewUI {
  /** `data`: collected goods. `closeCb`: continues the divination. */
  declare dataSource: { data?: readonly RewardEntry[]; closeCb?: () => void } | undefined;

  get contentRoot() {
    return this.contentBox;
  }

  protected override onAwake(): void {
    super.onAwake();
    this.killemo_btn.visible = UserData.instance.firstEmo;
    this.videoStopBtn.visible = !this.killemo_btn.visible;
    for (const button of [this.killemo_btn, this.videoStopBtn]) bindMainButton(this, button, this.driveAway);
    this.regClick(this.back_btn, this.leave);
  }

  private async driveAway(): Promise<void> {
    if (UserData.instance.firstEmo) UserData.instance.firstEmo = false;
    else if (!(await watchVideo())) return;
    this.dataSource?.closeCb?.();
    UIManager.closeUI(ScreenTable.DrawEmoView);
  }

  private leave(): void {
    UIManager.closeUI(ScreenTable.DrawEmoView);
    UIManager.closeUI(ScreenTable.DrawStartView);
  }
}
