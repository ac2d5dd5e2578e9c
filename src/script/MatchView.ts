/*
 * Fills the time between choosing a match and playing it: it shows the cast, loads the files and
 * then starts the game or goes back to the lobby. onAwake draws everyone but hides two heads
 * behind loading signs, and loadRes reveals them one after the other once the loading is done, so
 * the wait looks like players arriving. The pass is paid and the start reported only after
 * startGame has succeeded. Incomplete files, a missing sound package or a refused start lead to
 * giveUp instead.
 */
import { StageReport, stageWords } from "../account/StageReport.ts";
import { UmengPlatform } from "../account/UmengPlatform.ts";
import { UserData } from "../account/UserData.ts";
import { gatePass } from "../account/gatePass.ts";
import { CommonUtils } from "../core/CommonUtils.ts";
import { ConfigMgr } from "../core/ConfigMgr.ts";
import { EventName } from "../core/EventName.ts";
import { GlobalEvents } from "../core/GlobalEvents.ts";
import { inTheDark } from "../core/inTheDark.ts";
import { ScreenTable } from "../core/ScreenTable.ts";
import { UIManager } from "../core/UIManager.ts";
import type { Label } from "../engine/stage/Label.ts";
import type { Node2D } from "../engine/stage/Node2D.ts";
import type { Picture } from "../engine/stage/Picture.ts";
import { timer } from "../engine/time/timer.ts";
import { PatternType } from "../framework/match/PatternType.ts";
import type { PlayerIconInfo } from "../framework/records/PlayerIconInfo.ts";
import { MatchViewUI } from "../ui/view/MatchViewUI.ts";
import { GameMgr } from "../world/GameMgr.ts";
import { matchFiles } from "../world/matchFiles.ts";
import { fetchAhead } from "./choice/fetchAhead.ts";
import { keepCovering } from "./fitting/keepCovering.ts";
import { matchScreen } from "./wayIn/matchScreen.ts";
import { nextLoadingTip } from "./wayIn/nextLoadingTip.ts";
import { openLobby } from "./wayIn/openLobby.ts";
import { ResListLoader } from "./ResListLoader.ts";
import { platform } from "../account/platform.ts";
import { reportError } from "../engine/base/reportError.ts";

/** Times in ms. */
const LEAST_TIME = 2000;
const JOIN_INTERVAL = 1000;
const HEAD_FADE = 300;
const CLOSE_DELAY = 500;
/** ms per degree of the loading signs. */
const TURN_INTERVAL = 30;
/**
 * Number of hiders shown. It matches the cells Player1 to Player4 and the four loading signs;
 * further hiders in the cast are left out.
 */
const HIDERS = 4;

/** A participant who seems to join late: first a loading sign, then the head. */
interface Joining {
  head: Picture;
  sign: Picture;
}

/**
 * Shared by all matches of the session, so a package that has arrived isn't requested again. It
 * stays false after a failure, and the next match tries once more.
 */
let isThere = false;

/** Loads the sound package of the Oskel channel once. Returns false and shows a tip after a failure. */
async function fetchSoundPackage(): Promise<boolean> {
  if (!platform.isOskel || isThere) return true;
  try {
    await platform.loadSubpackage("soundsP2");
    isThere = true;
  } catch (error) {
    reportError("sound package", error);
    UIManager.showTips("网络异常,请检查您的网络~p2");
  }
  // The error ends in the catch above, so the caller gets false and can take its normal way back
  // instead of handling a rejection.
  return isThere;
}

/** Shows the participants while the match loads, and starts it. */
export class MatchView extends MatchViewUI {
  static morePictures(): string[] {
    // Without participants both lists are empty, and so is the result.
    const { playerDatas = [], bossDatas = [] } = GameMgr.instance.participants ?? {};
    return [...playerDatas, ...bossDatas].map(({ skinCfg }) => ConfigMgr.instance.getSkinMatchingIconUrl(skinCfg.id));
  }

  /**
   * Read once at construction and then fixed for the life of this screen.
   */
  private readonly isBossPattern = GameMgr.instance.isPattern(PatternType.CatcherIII);
  private joining: readonly Joining[] = [];

  protected override onAwake(): void {
    super.onAwake();
    keepCovering(this, [this.bg]);
    this.tipText.visible = true;
    this.tipText.text = nextLoadingTip("2");
    GlobalEvents.instance.event(EventName.RemoveAllMsg);
    matchScreen.open(true);
    this.showCatcher(GameMgr.instance.cast.bossDatas[0]);
    GameMgr.instance.cast.playerDatas.slice(0, HIDERS).forEach(this.showHider, this);
    this.joining = this.chooseJoining();
    void this.loadRes();
  }

  /**
   * Places count from 0, the names of the cells from 1: place 0 is Player1.
   */
  private cell(place: number): Node2D {
    return this.humanView.getChildByName(`Player${place + 1}`)!;
  }

  private showCatcher(info: PlayerIconInfo): void {
    this.bossRoleName.text = info.cfg.name;
    this.monsterPlayerName.text = info.getName();
    this.monsterPlayerIcon.skin = ConfigMgr.instance.getSkinMatchingIconUrl(info.skinCfg.id);
  }

  private showHider(info: PlayerIconInfo, place: number): void {
    const cell = this.cell(place);
    cell.getChildByName<Label>("playerName")!.text = info.getName();
    cell.getChildByName<Label>("roleName")!.text = info.cfg.name;
    cell.getChildByName<Picture>("headIcon")!.skin = ConfigMgr.instance.getSkinMatchingIconUrl(info.skinCfg.id);
  }

  /** Selects the player and a random computer hider. */
  private chooseJoining(): Joining[] {
    const signs = [this.loading1, this.loading2, this.loading3, this.loading4];
    const hider = (place: number) => ({
      head: this.cell(place).getChildByName<Picture>("headIcon")!,
      sign: signs[place],
    });
    // In the catcher mode the player is the catcher, otherwise the hider in place 0.
    const player = this.isBossPattern ? { head: this.monsterPlayerIcon, sign: this.bossloading } : hider(0);
    // Draws from places 1 to 3 only, because place 0 may already be the player's and the two must
    // differ.
    const joining = [player, hider(CommonUtils.randomInArray([1, 2, 3])!)];
    for (const { head, sign } of joining) {
      head.visible = false;
      sign.visible = true;
      // One degree every 30 ms makes a full turn in 10.8 seconds.
      timer.loop(TURN_INTERVAL, this, () => sign.rotation++);
    }
    return joining;
  }

  private async loadRes(): Promise<void> {
    const { mapId, cast } = GameMgr.instance;
    void fetchAhead.match(cast);
    // Started before the loading and awaited after it, so the two overlap. Files that take 1.2
    // seconds leave 0.8 to wait; files that take 3 seconds add no delay.
    const shortest = timer.wait(LEAST_TIME, this);
    const files = ResListLoader.instance.loadList(matchFiles(mapId, cast));
    const complete = await Promise.all([files, fetchSoundPackage()]);
    // The screen may have been closed during the loading; then neither the match nor the lobby may
    // be opened from here.
    if (this.destroyed) return;
    // One false from either the files or the sound package is enough. A failure doesn't wait for
    // the least time.
    if (complete.includes(false)) return this.giveUp();
    await shortest;
    const [first, last] = this.joining;
    this.join(first);
    await timer.wait(JOIN_INTERVAL, this);
    this.join(last);
    await this.enterGame();
  }

  private join({ head, sign }: Joining): void {
    sign.visible = false;
    head.visible = true;
    CommonUtils.showDialog(head, 0, HEAD_FADE);
  }

  private async enterGame(): Promise<void> {
    // Comes before the payment, so that a match that doesn't start costs nothing.
    if (!GameMgr.instance.startGame()) return this.giveUp();
    if (this.isBossPattern) payGatePass();
    reportStageStart();
    // Longer than HEAD_FADE, so the second head has fully appeared before the screen darkens.
    await timer.wait(CLOSE_DELAY, this);
    await inTheDark(() => UIManager.closeUIWithoutAny(ScreenTable.GameView));
  }

  /** Returns to the lobby. The player hasn't paid yet. */
  private async giveUp(): Promise<void> {
    await inTheDark(
      () => {
        // Closing comes first, so that it runs before the lobby is opened. Both happen in the
        // dark, where the change isn't seen.
        UIManager.closeUIWithoutAny(ScreenTable.GameView);
        openLobby();
      },
      { light: [200, 300] },
    );
    // Shown only after the light is back, so that the player can read it in the lobby.
    UIManager.showTips("比赛没能开始，请检查网络后再试");
  }
}

function payGatePass(): void {
  UserData.instance.reduceProp(gatePass, ConfigMgr.instance.getGlobalCfg().bossExpendTrafficPermit.value);
}

function reportStageStart(): void {
  const game = GameMgr.instance;
  const { playerDatas, bossDatas } = game.cast;
  const catches = game.isPattern(PatternType.CatcherIII);
  // Has to come first, as a reset further down would hit the fields that are filled below.
  StageReport.StageStartDataReset();
  StageReport.stage_s_map = String(game.mapId);
  StageReport.stage_s_mode = catches ? stageWords.catcherMode : stageWords.hiderMode;
  // The player's own character is the first entry on the side that the mode gives them.
  StageReport.stage_s_character = String((catches ? bossDatas : playerDatas)[0].skinCfg.id);
  // Keeps the part before the first underscore and drops empty slots: "12_3", "" and "7_1" become
  // "12,7,", with a comma after the last one too.
  const carried = UserData.instance.suiProps.filter(Boolean).map((prop) => `${prop.split("_")[0]},`);
  StageReport.stage_s_item = carried.join("");
  UmengPlatform.trackEvent("stage_start", StageReport.getStageStartData());
}
