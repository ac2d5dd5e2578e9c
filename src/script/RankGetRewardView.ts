import { platform } from "../account/platform.ts";
import { UserData } from "../account/UserData.ts";
import { CommonUtils } from "../core/CommonUtils.ts";
import { EventName } from "../core/EventName.ts";
import { GlobalEvents } from "../core/GlobalEvents.ts";
import { ScreenTable } from "../core/ScreenTable.ts";
import { SoundMgr } from "../core/SoundMgr.ts";
import { UIManager } from "../core/UIManager.ts";
import { timer } from "../engine/time/timer.ts";
import { RankGetRewardViewUI } from "../ui/view/RankGetRewardViewUI.ts";
import { GameMgr } from "../world/GameMgr.ts";
import { fetchAhead } from "./choice/fetchAhead.ts";
import { bindMainButton } from "./component/bindMainButton.ts";
import { type GrantedRewards, grantRewards, type RewardEntry } from "./component/grantRewards.ts";
import { isFirstSkin } from "./component/isFirstSkin.ts";
import { isHider } from "./component/isHider.ts";
import { openLobby } from "./component/openLobby.ts";
import { presentRewards } from "./component/presentRewards.ts";
import { watchVideo } from "./component/watchVideo.ts";
import { MatchGain } from "./settlement/MatchGain.ts";

const GOLD = 1;
/** How much higher everything stands on channels that cover the lower edge, in pixels. */
const QUELLIN = -100;
const ABOVE_BANNER = -67;
const isGoods = ({ id }: RewardEntry) => id > 0 && !isFirstSkin(id);

/** What a match has earned. All of it is the player's as soon as this screen opens; a video doubles the gold. */
export class RankGetRewardView extends RankGetRewardViewUI {
  declare dataSource: { arr: readonly RewardEntry[]; deturMastery?: number; closeCb?: () => void } | undefined;
  private granted: GrantedRewards = { voices: [] };

  get contentRoot() {
    return this.contentBox;
  }

  protected override onAwake(): void {
    super.onAwake();
    if (!this.dataSource?.arr) {
      timer.callLater(this, () => UIManager.closeUI(ScreenTable.RankGetRewardView));
      return;
    }
    if (platform.isQuellin) this.contentBox.centerY = QUELLIN;
    if (platform.isFerrun) this.rewardBox.centerY = ABOVE_BANNER;
    const { arr, deturMastery = 0 } = this.dataSource;
    this.granted = grantRewards(arr.filter(isGoods));
    grantProgress(arr, deturMastery);
    const firstSkins = arr.filter(({ id }) => isFirstSkin(id));
    for (const { id } of firstSkins) grantFirstSkin(id);
    bindMainButton(this, this.btn_exit, this.onExit);
    bindMainButton(this, this.btn_double, this.onDouble);
    // Takes the touches until everything is on show.
    this.dragArea.mouseEnabled = true;
    void this.showAll(arr, firstSkins.length === 0);
    fetchAhead.forNextMatches();
  }

  protected override onDestroy(): void {
    super.onDestroy();
    this.dataSource?.closeCb?.();
  }

  private async showAll(entries: readonly RewardEntry[], mayDouble: boolean): Promise<void> {
    if (!mayDouble) this.btn_exit.centerX = 0;
    const buttons = mayDouble ? [this.btn_exit, this.btn_double] : [this.btn_exit];
    const { granted, img_reward: row } = this;
    await presentRewards(this, { entries, granted, row, buttons, mastery: this.dataSource!.deturMastery });
    this.dragArea.visible = false;
  }

  private onExit(): Promise<void> {
    const voices = ["rewardExp", ...this.granted.voices];
    SoundMgr.instance.playSoundByName(voices[CommonUtils.RandomNum(0, voices.length - 1)]);
    return this.goHome();
  }

  private async onDouble(): Promise<void> {
    const watched = await watchVideo();
    if (this.destroyed) return;
    if (!watched) return this.onExit();
    UserData.instance.gold += this.dataSource!.arr.find(({ id }) => id === GOLD)?.num ?? 0;
    SoundMgr.instance.playSoundByName("rewardDouble");
    await this.goHome();
  }

  /** The lobby itself offers the sign-in while a day's gift is left. */
  private async goHome(): Promise<void> {
    await UIManager.playDarkPageAni(true);
    openLobby();
    GlobalEvents.instance.event(EventName.RED_POINT_REFRESH);
    UIManager.closeUI(ScreenTable.RankGetRewardView);
    await UIManager.playDarkPageAni(false);
  }
}

/** Experience, and skill with the character that was played. */
function grantProgress(arr: readonly RewardEntry[], mastery: number): void {
  const has = (gain: number) => arr.some(({ id }) => id === gain);
  const role = GameMgr.instance.roleData?.cfg.id;
  if (has(MatchGain.EXPERIENCE)) UserData.instance.addGameExp();
  if (has(MatchGain.MASTERY) && role) UserData.instance.addRoleProficiency(role, mastery);
}

/** The player is that character from now on. A newcomer has no others. */
function grantFirstSkin(id: number): void {
  const player = UserData.instance;
  if (!isHider(id)) {
    player.addMonsterSkin(id);
    player.curMonsterSkin = id;
    return;
  }
  if (player.isnoviciate) player.roleSkins = [];
  player.addRoleSkin(id);
  player.curSkin = id;
}
