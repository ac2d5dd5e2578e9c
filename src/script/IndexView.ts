/*
 * Runs the lobby: it shows the player's level, name and avatar, leads to the other screens and
 * opens the dialogs that are due. The work is spread over time: onAwake binds and draws at once,
 * ViewOpen follows one frame later, and preloading starts after two more seconds or so. From then
 * on events drive the display, so a name or avatar changed in a dialog appears here without that
 * dialog knowing the lobby.
 */
import { NativeAdBridge } from "../account/NativeAdBridge.ts";
import { platform } from "../account/platform.ts";
import { UserData } from "../account/UserData.ts";
import { ConfigMgr } from "../core/ConfigMgr.ts";
import { EventName } from "../core/EventName.ts";
import { GlobalEvents } from "../core/GlobalEvents.ts";
import { type ScreenEntry, ScreenTable } from "../core/ScreenTable.ts";
import { Music } from "../core/Music.ts";
import { SoundMgr } from "../core/SoundMgr.ts";
import { UIManager } from "../core/UIManager.ts";
import type { Node2D } from "../engine/stage/Node2D.ts";
import { stage } from "../engine/stage/stage.ts";
import type { Timeline } from "../engine/stage/Timeline.ts";
import { timer } from "../engine/time/timer.ts";
import { tweens } from "../engine/time/tweens.ts";
import { PatternType } from "../framework/match/PatternType.ts";
import { IndexViewUI } from "../ui/view/IndexViewUI.ts";
import { GameMgr } from "../world/GameMgr.ts";
import { isPlaceOpen, openPlace, openPlaceInTheDark, preparePlace } from "../world/openPlace.ts";
import { widenTouch } from "./buttons/widenTouch.ts";
import { bindTestButtons } from "./lobby/bindTestButtons.ts";
import { levelShare } from "./lobby/levelShare.ts";
import { keepOffNotch } from "./fitting/keepOffNotch.ts";
import { rewardEntries } from "./rewards/rewardEntries.ts";
import type { LobbyData } from "./wayIn/openLobby.ts";
import { playerAvatar } from "./characters/playerAvatar.ts";
import { redPoints } from "./lobby/redPoints.ts";
import { rehearseModel } from "./models/rehearseModel.ts";
import { showRewards } from "./rewards/showRewards.ts";

/** Margin at both sides of a phone with a notch, in pixels. */
const NOTCH_MARGIN = 30;
/** ms until the other screens are preloaded. */
const PRELOAD_DELAY = 2000;
/**
 * Preloaded one at a time in this order, so the earlier entries are ready sooner.
 */
const places = (
  [
    "TaskMgrView",
    "roleShopView",
    "BackPackView",
    "PanaceaView",
    "DrawMainView",
    "DrawStartView",
    "RoleDataView",
    "GetRewardView",
    "SignView",
    "HeadIconView",
    "NickNameView",
  ] as const
).map((name) => ScreenTable[name]);
/** Experience bar: width in pixels and time to fill in ms. */
const BAR_WIDTH = 100;
const FILL_TIME = 1000;

/** Additional touch area around the level badge, in pixels. */
const BADGE_MARGIN = 14;
/** ms */
const WARNING_TIME = 4000;

/**
 * Kept outside the class so that it outlives the view: a lobby opened again after a match doesn't
 * repeat the warning.
 */
let hasWarned = false;

/** The lobby. */
export class IndexView extends IndexViewUI {
  /**
   * Only narrows the type. Without "declare" this could become a real field that is reset to
   * undefined during construction.
   */
  declare dataSource: LobbyData | undefined;

  protected override onAwake(): void {
    super.onAwake();
    if (this.dataSource?.isguide || this.dataSource?.isLoading) NativeAdBridge.instance.init();
    keepOffNotch(this, this.contentRoot, NOTCH_MARGIN);
    // Called once by hand, because the resize event reports only later changes.
    this.fitStage();
    stage.on("resize", this, this.fitStage);
    this.addEvent();
    this.showPlayer();
    SoundMgr.instance.playBGM(Music.Lobby);
    // Other screens can open above this one only in the next tick.
    timer.frameOnce(1, this, this.ViewOpen);
    timer.once(PRELOAD_DELAY, this, this.preparePlaces);
    if (platform.isFerrun) NativeAdBridge.instance.initSwitch();
  }

  /** Called when this screen is uncovered again, perhaps by one with other music. */
  override onShow(): void {
    this.warnUnkept();
    if (SoundMgr.instance.curType !== Music.Lobby) SoundMgr.instance.playBGM(Music.Lobby);
  }

  protected override onDestroy(): void {
    super.onDestroy();
    this.dataSource?.closeCb?.();
  }

  /** Scales background and light together, so that they cover the stage. */
  private fitStage(): void {
    // Dividing cancels the scale of contentRoot. With a stage of 1600, a background of 1280 and a
    // root scale of 0.8, the nodes get 1.25 / 0.8 = 1.5625, which the root brings back to 1.25.
    // The lower limit of 1 keeps a narrow stage from shrinking the picture.
    const scale = Math.max(1, stage.width / this.bg.width) / this.contentRoot.scaleX;
    for (const node of [this.bg, this.doorLight]) node.scaleX = node.scaleY = scale;
  }

  private showPlayer(): void {
    const player = UserData.instance;
    this.levelLabel.text = String(player.getPlayerLevel());
    this.playerheadIcon.skin = playerAvatar();
    this.showName();
    // A share of 0.4 ends at 40 pixels. The tween starts from the present width, so a refresh
    // moves the bar on from where it stands.
    tweens.to(this.pro, { width: BAR_WIDTH * levelShare() }, FILL_TIME);
  }

  private showName(): void {
    this.nameLabel.text = UserData.instance.getPlayerName();
  }

  private addEvent(): void {
    this.bindMode(this.turtleModeCard, this.turtleModeEffect.ani1, PatternType.Normal);
    this.bindMode(this.chasingModeCard, this.ani_btn1.ani1, PatternType.CatcherIII);
    this.regEvent(EventName.RED_POINT_REFRESH, this.checkRedPoint);
    this.regEvent(EventName.AmendName, this.showName);
    this.regEvent(EventName.REFRESH_PANEL_ITEMS, this.showPlayer);
    // Must follow the registration of checkRedPoint above, as this event sets the dots for the
    // first time.
    GlobalEvents.instance.event(EventName.RED_POINT_REFRESH);
    this.bindPlaces();
    bindTestButtons(this);
    this.regClick(this.btn_draw, () => openPlaceInTheDark(ScreenTable.DrawMainView));
    this.regClick(this.task_btn, () => openPlaceInTheDark(ScreenTable.TaskMgrView, { isindex: true }));
    this.regClick(this.ageBadge, this.showAgeTip);
    this.regClick(this.toAmusementPark, this.ShowTips);
    this.regClick(this.soundBtn, this.switchSound);
    this.showSound();
  }

  private switchSound(): void {
    // Flipped before playBGM and showSound, so that both work with the new setting.
    SoundMgr.instance.isOpenVoice = !SoundMgr.instance.isOpenVoice;
    SoundMgr.instance.playBGM(Music.Lobby);
    this.showSound();
  }

  private showSound(): void {
    this.soundBtn.skin = `loading/home_sound_${SoundMgr.instance.isOpenVoice ? "on" : "off"}.png`;
  }

  private bindPlaces(): void {
    widenTouch(this.nameLabel, 0);
    widenTouch(this.levelBadge, BADGE_MARGIN);
    // Hides the module's list of the same name within this method. The optional third entry is
    // handed to the opened screen: both privacy buttons open the same view and differ only in type
    // 0 or 1.
    const places: [button: Node2D, entry: ScreenEntry, data?: object][] = [
      [this.catalogueBtn, ScreenTable.roleShopView],
      [this.treasureBtn, ScreenTable.PanaceaView],
      [this.btn_addDeskTop, ScreenTable.AddDesktopView],
      [this.collectAwardBtn, ScreenTable.AddCollectAward],
      [this.signInBtn, ScreenTable.SignView],
      [this.backpack_btn, ScreenTable.BackPackView],
      [this.btn_offcialAccounts, ScreenTable.OfficialAccountsView],
      [this.privacyBtn, ScreenTable.PrivacyView2, { type: 0 }],
      [this.user_btn, ScreenTable.PrivacyView2, { type: 1 }],
      [this.levelBadge, ScreenTable.LevelsView],
      [this.playerheadIcon, ScreenTable.HeadIconView],
      [this.nameLabel, ScreenTable.NickNameView, { mode: 0 }],
    ];
    for (const [button, entry, data] of places) this.regClick(button, () => openPlace(entry, data));
  }

  /** Binds a mode card, which reacts when it is touched, not when it is released. */
  private bindMode(card: Node2D, light: Timeline, pattern: PatternType): void {
    // Shows the card at rest until it is touched.
    light.gotoAndStop(0);
    card.on("mousedown", this, async () => {
      // The pattern is set before the map choice opens, so that the next screen already finds the
      // chosen mode. As the card is bound with "on" instead of regClick, the handler asks for the
      // click sound itself.
      GameMgr.instance.changePattern(pattern);
      GlobalEvents.instance.event(EventName.SOUND_MGR_PLAY_BTN_CLICK);
      light.play(1, false);
      await openPlaceInTheDark(ScreenTable.SelMapView, undefined, 500, 300);
      // Rewinds the light once the map choice is open, so the card is at rest when the player
      // comes back. If that screen isn't open, the animation is left alone.
      if (isPlaceOpen(ScreenTable.SelMapView)) light.gotoAndStop(0);
    });
  }

  private async preparePlaces(): Promise<void> {
    for (const place of places) {
      // Stop when a match loads.
      if (this.destroyed) return;
      // Awaited one by one, so that the lobby never has more than one of these screens in
      // preparation at a time, and leaving it ends the loop after the current one.
      await preparePlace(place);
    }
    // The model comes last, after the screens. An empty list gives undefined, and the rehearsal is
    // skipped.
    const [skin] = UserData.instance.roleSkins;
    if (skin) await rehearseModel(skin);
  }

  private checkRedPoint(): void {
    // The dot has to stay the first child of these three buttons, since it is found by position.
    // Only the level badge looks it up by name.
    this.signInBtn.children[0].visible = redPoints.signIn();
    this.task_btn.children[0].visible = redPoints.tasks();
    this.catalogueBtn.children[0].visible = redPoints.skins();
    this.levelBadge.getChildByName("redDot")!.visible = redPoints.levels();
  }

  /** Opens the dialogs that are due. */
  private ViewOpen(): void {
    const player = UserData.instance;
    this.warnUnkept();
    // The shortcut reward waits until the sign-in dialog closes, so that the two don't cover each
    // other. If no sign-in is due, the player comes from the guide or the dialog didn't open, the
    // check runs at once.
    const signIn = redPoints.signIn() && !this.dataSource?.isguide ? UIManager.openUI(ScreenTable.SignView) : undefined;
    if (signIn) signIn.addCloseCall(this.checkGetShareReward, this);
    else this.checkGetShareReward();
    // Players still marked as new keep their flag, so this reward waits for a later visit to the
    // lobby.
    if (player.isnoviciate || !player.is20230714first) return;
    // Cleared before the reward is shown, so that the next lobby doesn't grant it again.
    player.is20230714first = false;
    showRewards({ arr: rewardEntries(ConfigMgr.instance.getGlobalCfg().noviceGuidanceComplete.value) });
  }

  /** Warns once if the browser can't store the progress. */
  private warnUnkept(): void {
    if (UserData.instance.isKept || hasWarned) return;
    hasWarned = true;
    UIManager.showTips("本机无法保存进度，关闭后可能会丢失", WARNING_TIME);
  }

  /** Grants the reward for a desktop shortcut once. */
  private checkGetShareReward(): void {
    // This may run as the close call of the sign-in dialog, when the lobby itself can already be
    // gone.
    if (!platform.isOskel || this.destroyed) return;
    platform.isStartupByShortcut((started) => {
      const player = UserData.instance;
      if (!started || player.addDesktopAward > 0) return;
      // The stored counter makes the reward unique: it goes from 0 to 1 here, and the check above
      // then stops each later start from the shortcut.
      player.addDesktopAward++;
      showRewards({ arr: rewardEntries(ConfigMgr.instance.getShareRewardCfg().addDesktopAward.value) });
    });
  }

  private showAgeTip(): void {
    UIManager.openUI(ScreenTable.ageTip);
  }

  private ShowTips(): void {
    UIManager.showTips("午夜游乐园还在搭建，敬请期待！");
  }
}
