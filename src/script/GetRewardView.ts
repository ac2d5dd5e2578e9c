import { platform } from "../account/platform.ts";
import { UserData } from "../account/UserData.ts";
import { CommonUtils } from "../core/CommonUtils.ts";
import { ScreenTable } from "../core/ScreenTable.ts";
import { SoundMgr } from "../core/SoundMgr.ts";
import { UIManager } from "../core/UIManager.ts";
import { timer } from "../engine/time/timer.ts";
import { GetRewardViewUI } from "../ui/view/GetRewardViewUI.ts";
import { bindMainButton } from "./component/bindMainButton.ts";
import { type GrantedRewards, grantRewards } from "./component/grantRewards.ts";
import { loadModel } from "./component/loadModel.ts";
import { revealRewards } from "./component/revealRewards.ts";
import { type RewardData, showNextRewards } from "./component/showRewards.ts";

/** ms until a new character comes forward. */
const NEW_ROLE = 500;
/** How much higher everything stands where the store's banner covers the lower edge, in pixels. */
const ABOVE_BANNER = -67;
const DEFAULT_VOICE = "rewardDefault";

/** Shows one reward after the other. Opened by `showRewards`. */
export class GetRewardView extends GetRewardViewUI {
  declare dataSource: RewardData | undefined;
  private granted: GrantedRewards = { voices: [] };

  get contentRoot() {
    return this.contentBox;
  }

  protected override onAwake(): void {
    super.onAwake();
    if (!this.dataSource?.arr) {
      timer.callLater(this, () => UIManager.closeUI(ScreenTable.GetRewardView));
      return;
    }
    if (platform.isFerrun) this.contentBox.centerY = ABOVE_BANNER;
    const { arr } = this.dataSource;
    this.granted = this.dataSource.granted ?? grantRewards(arr);
    bindMainButton(this, this.btn_exit, this.confirm);
    // Who comes forward at the end must be there by then.
    if (this.granted.newSkin !== undefined) void loadModel(this.granted.newSkin);
    void this.showAll();
  }

  protected override onDestroy(): void {
    super.onDestroy();
    this.dataSource?.closeCb?.();
    timer.frameOnce(1, showNextRewards, showNextRewards);
  }

  private async showAll(): Promise<void> {
    // The first one shows what a skin was turned into that the player had already.
    const { exchanged } = this.granted;
    await revealRewards(this, this.itemRow, this.dataSource!.arr.map((entry, index) => (index === 0 && exchanged) || entry));
    const { newSkin } = this.granted;
    if (newSkin !== undefined) await timer.wait(NEW_ROLE, this);
    this.btn_exit.visible = true;
    CommonUtils.showDialog(this.btn_exit, 1);
    if (newSkin !== undefined) UIManager.openUI(ScreenTable.GetRoleView, { id: newSkin });
  }

  private confirm(): void {
    const { voices } = this.granted;
    if (UserData.instance.isnoviciate) UserData.instance.isnoviciate = false;
    else SoundMgr.instance.playSoundByName(voices[CommonUtils.RandomNum(0, voices.length - 1)] ?? DEFAULT_VOICE);
    const { closeCallback } = this.dataSource ?? {};
    UIManager.closeUI(ScreenTable.GetRewardView);
    closeCallback?.();
  }
}
