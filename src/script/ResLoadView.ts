import { AppConfig } from "../core/AppConfig.ts";
import { inTheDark } from "../core/inTheDark.ts";
import { type ScreenEntry, ScreenTable } from "../core/ScreenTable.ts";
import { UIManager } from "../core/UIManager.ts";
import { assign } from "../engine/base/assign.ts";
import { timer } from "../engine/time/timer.ts";
import type { Tween } from "../engine/time/TweenQueue.ts";
import { tweens } from "../engine/time/tweens.ts";
import { PatternType } from "../framework/match/PatternType.ts";
import { ResLoadViewUI } from "../ui/view/ResLoadViewUI.ts";
import { GameMgr } from "../world/GameMgr.ts";
import { matchFiles } from "../world/matchFiles.ts";
import { fetchPlace } from "../world/openPlace.ts";
import { fetchAhead } from "./choice/fetchAhead.ts";
import { keepCovering } from "./fitting/keepCovering.ts";
import { ResListLoader } from "./ResListLoader.ts";
import { nextLoadingTip } from "./wayIn/nextLoadingTip.ts";

/** Progress bar: full and least width, and distance of the light from its end, in pixels. */
const BAR_WIDTH = 1005;
const LEAST_WIDTH = 2;
const LIGHT_AHEAD = 156;
/** Least time on the screen, and time in which the bar fills while files still load, in ms. */
const LEAST_TIME = 2000;
const SLOW_FILL = 10_000;

/** Loads a match before the choice of a character, or before the tutorial. */
export class ResLoadView extends ResLoadViewUI {
  declare dataSource: { loadGuideRes?: boolean } | undefined;
  /** Progress values from 0 to 1. The bar shows their product. */
  private readonly bar = { loaded: 0, shown: 0, slow: 0 };

  protected override onAwake(): void {
    super.onAwake();
    const { contentRoot, bg } = this;
    keepCovering(this, [contentRoot.children[0]]);
    // Blocks touches on the screens below.
    bg.mouseEnabled = true;
    void this.loadRes();
  }

  protected override onDestroy(): void {
    super.onDestroy();
    tweens.stopAll(this.bar);
  }

  /** The tutorial has no choice of a character. */
  private get nextScreen(): ScreenEntry | undefined {
    const game = GameMgr.instance;
    if (game.isPattern(PatternType.Guide)) return undefined;
    if (AppConfig.debug_skipRole) return ScreenTable.MatchView;
    return game.isPattern(PatternType.CatcherIII) ? ScreenTable.SelMonsterView : ScreenTable.SelRoleView;
  }

  private async loadRes(): Promise<void> {
    const { nextScreen } = this;
    this.tipText.text = nextLoadingTip("1");
    if (nextScreen) void fetchPlace(nextScreen);
    const filling = this.startBar();
    const shortest = timer.wait(LEAST_TIME, this);
    const complete = await this.loadMatch();
    if (this.destroyed) return;
    tweens.stop(filling);
    if (!complete) return this.giveUp();
    this.bar.slow = 1;
    if (!nextScreen) void fetchAhead.match(GameMgr.instance.cast);
    await shortest;
    await this.enterGame(nextScreen);
  }

  private loadMatch(): Promise<boolean> {
    const game = GameMgr.instance;
    game.mapId = game.isPattern(PatternType.Guide) ? GameMgr.guideMap : GameMgr.matchMap;
    game.initRoleMsg();
    const onProgress = (share: number) => {
      this.bar.loaded = share;
      this.showProgress();
    };
    return ResListLoader.instance.loadList(matchFiles(game.mapId, game.cast), undefined, onProgress);
  }

  /** Fills the bar slowly. Returns the tween, which is stopped when all files are loaded. */
  private startBar(): Tween {
    assign(this.bar, { loaded: 0, shown: 0, slow: 0 });
    tweens.to(this.bar, { shown: 1 }, LEAST_TIME, { onStep: () => this.showProgress() });
    return tweens.to(this.bar, { slow: 1 }, SLOW_FILL, { onStep: () => this.showProgress() });
  }

  private showProgress(): void {
    if (this.destroyed) return;
    const { loaded, shown, slow } = this.bar;
    const width = Math.max(LEAST_WIDTH, loaded * shown * slow * BAR_WIDTH);
    this.proImg.width = width;
    this.light.x = width + LIGHT_AHEAD;
  }

  private async enterGame(nextScreen: ScreenEntry | undefined): Promise<void> {
    await inTheDark(
      () => {
        if (nextScreen) {
          UIManager.closeUI(ScreenTable.ResLoadView);
          UIManager.openUI(nextScreen);
        } else if (GameMgr.instance.startGame()) {
          UIManager.closeUI(ScreenTable.IndexView);
          UIManager.closeUI(ScreenTable.ResLoadView);
        } else this.offerRetry();
      },
      { light: [200, 350] },
    );
  }

  /** Returns to the lobby, or for a new player to the choice of a character. */
  private async giveUp(): Promise<void> {
    if (this.dataSource?.loadGuideRes) return this.offerRetry();
    await inTheDark(() => UIManager.closeUI(ScreenTable.ResLoadView), { light: [200, 300] });
    UIManager.showTips("古堡的门没能打开，请检查网络后再试");
  }

  private offerRetry(): void {
    this.tipText.text = "古堡的门没能打开。请检查网络，然后轻触屏幕再试一次。";
    this.bg.once("click", this, this.loadRes);
  }
}
