/*
 * Shows the rewards of a match and lets the player leave, or watch a video for more gold.
 * `onAwake` takes over the results of an earlier grant or grants the rewards itself, before
 * anything is shown, so leaving early can't lose them. `showAll` then reveals them while
 * `dragArea` holds back touches. Both buttons end in `goHome`, which opens the lobby and closes
 * the dialog.
 */
import { CurrencyId } from "../account/CurrencyId.ts";
import { platform } from "../account/platform.ts";
import { UserData } from "../account/UserData.ts";
import { CommonUtils } from "../core/CommonUtils.ts";
import { EventName } from "../core/EventName.ts";
import { GlobalEvents } from "../core/GlobalEvents.ts";
import { inTheDark } from "../core/inTheDark.ts";
import { ScreenTable } from "../core/ScreenTable.ts";
import { SoundMgr } from "../core/SoundMgr.ts";
import { UIManager } from "../core/UIManager.ts";
import { timer } from "../engine/time/timer.ts";
import { RankGetRewardViewUI } from "../ui/view/RankGetRewardViewUI.ts";
import { fetchAhead } from "./choice/fetchAhead.ts";
import { bindMainButton } from "./buttons/bindMainButton.ts";
import { type GrantedRewards, grantRewards, type RewardEntry } from "../account/grantRewards.ts";
import { isFirstSkin } from "../account/isFirstSkin.ts";
import { keepCovering } from "./fitting/keepCovering.ts";
import { openLobby } from "./wayIn/openLobby.ts";
import { presentRewards } from "./rewards/presentRewards.ts";
import { watchVideo } from "./rewards/watchVideo.ts";
import { grantMatchRewards } from "../modes/result/grantMatchRewards.ts";

/** Vertical offsets for channels that cover the lower edge, in pixels. */
const QUELLIN_OFFSET = -100;
const BANNER_OFFSET = -67;

interface MatchRewards {
  arr: readonly RewardEntry[];
  deturMastery?: number;
  /** Set if the rewards were granted with the results. */
  granted?: GrantedRewards;
  closeCb?: () => void;
}

/** Dialog with the rewards of a match, which were granted before. A video doubles the gold. */
export class RankGetRewardView extends RankGetRewardViewUI {
  declare dataSource: MatchRewards | undefined;
  /**
   * Set in `onAwake` before the buttons are bound, as `onExit` reads its voices. It stays unset if
   * the dialog closes at once for want of a list.
   */
  private granted!: GrantedRewards;

  get contentRoot() {
    return this.contentBox;
  }

  protected override onAwake(): void {
    super.onAwake();
    // An empty list passes this test and is shown; only a missing one closes the dialog. The
    // closing is put off so that `onAwake` can return first.
    if (!this.dataSource?.arr) {
      timer.callLater(this, () => UIManager.closeUI(ScreenTable.RankGetRewardView));
      return;
    }
    keepCovering(this, [this.children[0]]);
    if (platform.isQuellin) this.contentBox.centerY = QUELLIN_OFFSET;
    if (platform.isFerrun) this.rewardBox.centerY = BANNER_OFFSET;
    const { arr, deturMastery = 0 } = this.dataSource;
    // Results that were passed in are used as they are. Granting again in that case would give the
    // player the rewards twice.
    this.granted =
      this.dataSource.granted ??
      grantMatchRewards({ player: UserData.instance, grant: grantRewards }, arr, deturMastery);
    bindMainButton(this, this.btn_exit, this.onExit);
    bindMainButton(this, this.btn_double, this.onDouble);
    // Blocks touches until all rewards are visible.
    this.dragArea.mouseEnabled = true;
    void this.showAll(arr);
    fetchAhead.forNextMatches();
  }

  protected override onDestroy(): void {
    super.onDestroy();
    // Also runs after the early closing in `onAwake`, so the opener is told in that case, too.
    this.dataSource?.closeCb?.();
  }

  /** Without the button for doubling if the rewards contain a first character. */
  private async showAll(entries: readonly RewardEntry[]): Promise<void> {
    const mayDouble = !entries.some(({ id }) => isFirstSkin(id));
    if (!mayDouble) this.btn_exit.centerX = 0;
    const buttons = mayDouble ? [this.btn_exit, this.btn_double] : [this.btn_exit];
    const { granted, img_reward: row } = this;
    await presentRewards(this, { entries, granted, row, buttons, mastery: this.dataSource!.deturMastery });
    this.dragArea.visible = false;
  }

  private onExit(): Promise<void> {
    // The fixed first entry leaves something to play when no voices were granted. With two granted
    // voices, the bounds of the pick are 0 and 2.
    const voices = ["rewardExp", ...this.granted.voices];
    SoundMgr.instance.playSoundByName(voices[CommonUtils.RandomNum(0, voices.length - 1)]);
    return this.goHome();
  }

  private async onDouble(): Promise<void> {
    const watched = await watchVideo();
    // The dialog may be gone when the video ends. Then no gold is added and the lobby is not
    // opened again.
    if (this.destroyed) return;
    if (!watched) return this.onExit();
    // Adds the amount of the first gold entry once more: an entry of 30 adds another 30. Without a
    // gold entry this adds 0.
    UserData.instance.gold += this.dataSource!.arr.find(({ id }) => id === CurrencyId.gold)?.num ?? 0;
    SoundMgr.instance.playSoundByName("rewardDouble");
    await this.goHome();
  }

  /** Returns to the lobby, which opens the sign-in if that is due. */
  private async goHome(): Promise<void> {
    await inTheDark(() => {
      openLobby();
      GlobalEvents.instance.event(EventName.RED_POINT_REFRESH);
      UIManager.closeUI(ScreenTable.RankGetRewardView);
    });
  }
}
