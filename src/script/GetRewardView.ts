import { platform } from "../account/platform.ts";
import { UserData } from "../account/UserData.ts";
import { CommonUtils } from "../core/CommonUtils.ts";
import { ScreenTable } from "../core/ScreenTable.ts";
import { SoundMgr } from "../core/SoundMgr.ts";
import { UIManager } from "../core/UIManager.ts";
import { timer } from "../engine/time/timer.ts";
import { GetRewardViewUI } from "../ui/view/GetRewardViewUI.ts";
import { bindMainButton } from "./buttons/bindMainButton.ts";
import { type GrantedRewards, grantRewards } from "../account/grantRewards.ts";
import { presentRewards } from "./rewards/presentRewards.ts";
import { type RewardData, showNextRewards } from "./rewards/showRewards.ts";

/** Vertical offset that keeps the content above the store's banner, in pixels. */
const BANNER_OFFSET = -67;
const DEFAULT_VOICE = "rewardDefault";

/** Dialog that reveals a list of rewards one by one. Opened by `showRewards`. */
export class GetRewardView extends GetRewardViewUI {
  declare dataSource: RewardData | undefined;
  private granted!: GrantedRewards;

  get contentRoot() {
    return this.contentBox;
  }

  protected override onAwake(): void {
    super.onAwake();
    if (!this.dataSource?.arr) {
      timer.callLater(this, () => UIManager.closeUI(ScreenTable.GetRewardView));
      return;
    }
    if (platform.isFerrun) this.contentBox.centerY = BANNER_OFFSET;
    const { arr } = this.dataSource;
    this.granted = this.dataSource.granted ?? grantRewards(arr);
    bindMainButton(this, this.btn_exit, this.onConfirm);
    void presentRewards(this, {
      entries: arr,
      granted: this.granted,
      row: this.itemRow,
      buttons: [this.btn_exit],
    });
  }

  protected override onDestroy(): void {
    super.onDestroy();
    this.dataSource?.closeCb?.();
    timer.frameOnce(1, showNextRewards, showNextRewards);
  }

  private onConfirm(): void {
    const { voices } = this.granted;
    if (UserData.instance.isnoviciate) UserData.instance.isnoviciate = false;
    else SoundMgr.instance.playSoundByName(voices[CommonUtils.RandomNum(0, voices.length - 1)] ?? DEFAULT_VOICE);
    const { closeCallback } = this.dataSource ?? {};
    UIManager.closeUI(ScreenTable.GetRewardView);
    closeCallback?.();
  }
}
