/*
 * Shows the gold of a match as one sum and leads back to the lobby. The sum is built from
 * `dataSource` and the global config, and is only displayed here. Each button ends in `onNext`,
 * some of them after a call of `watchVideo`.
 */
import { platform } from "../account/platform.ts";
import { UserData } from "../account/UserData.ts";
import { AppConfig } from "../core/AppConfig.ts";
import { ConfigMgr } from "../core/ConfigMgr.ts";
import { inTheDark } from "../core/inTheDark.ts";
import { ScreenTable } from "../core/ScreenTable.ts";
import { UIManager } from "../core/UIManager.ts";
import { RankViewUI } from "../ui/view/RankViewUI.ts";
import { keepCovering } from "./fitting/keepCovering.ts";
import { watchVideo } from "./rewards/watchVideo.ts";
import { openLobby } from "./wayIn/openLobby.ts";

/** Positions of the buttons on the Quellin channel, in pixels from the middle. */
const BUTTONS_Y = 130;
const BUTTONS_X = 120;
/** Server switch for two buttons on that channel. */
const TWO_BUTTONS_SWITCH = "rankViewTwoButtons";

/** Dialog with the gold of a match, which must have been granted before. */
export class RankView extends RankViewUI {
  declare dataSource: { deturCoins?: number; isWin?: boolean } | undefined;

  protected override onAwake(): void {
    super.onAwake();
    keepCovering(this, [this.bg]);
    if (platform.isQuellin) this.arrangeForQuellin();
    const { deturCoins = 0, isWin = false } = this.dataSource ?? {};
    const { account_coinsBasic, account_coinsWin } = ConfigMgr.instance.getGlobalCfg();
    // With 20 `deturCoins`, a basic amount of 10 and 5 for winning, this shows +35 after a win and
    // +30 otherwise. Without `dataSource`, the basic amount remains.
    this.lab_addExp.text = `+${deturCoins + account_coinsBasic.value + (isWin ? account_coinsWin.value : 0)}`;
    this.regClick(this.btn_back, this.onNext);
    this.regClick(this.btn_return, this.onNext);
    for (const button of [this.Taldra_dob_btn, this.again_btn]) this.regClick(button, this.onDouble);
  }

  /** The two buttons swap sides at each visit. */
  private arrangeForQuellin(): void {
    const { infoBox, btnBox, again_btn, btn_back } = this;
    infoBox.scaleX = infoBox.scaleY = 0.8;
    btnBox.centerY = BUTTONS_Y;
    again_btn.visible =
      this.lab_Video.visible =
      this.rewardMark.visible =
        Boolean(AppConfig.getSwitch(TWO_BUTTONS_SWITCH));
    // Returning here keeps the stored side, so it flips only at visits that show both buttons.
    if (!again_btn.visible) return;
    // True puts `again_btn` at 120 and `btn_back` at -120, false the other way round. The flag is
    // flipped after use and kept in the user data, as this dialog doesn't outlast the visit.
    const side = UserData.instance.rankViewBtnPos ? 1 : -1;
    again_btn.centerX = BUTTONS_X * side;
    btn_back.centerX = -BUTTONS_X * side;
    UserData.instance.rankViewBtnPos = !UserData.instance.rankViewBtnPos;
  }

  private async onDouble(): Promise<void> {
    await watchVideo();
    // If the dialog was closed during the video, `onNext` would open the lobby over whatever is
    // shown by then.
    if (!this.destroyed) await this.onNext();
  }

  private async onNext(): Promise<void> {
    await inTheDark(() => {
      UIManager.closeUI(ScreenTable.RankView);
      openLobby();
    });
  }
}
