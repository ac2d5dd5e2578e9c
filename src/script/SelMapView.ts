/*
 * Shows the goal and the cost of the next match and leads on to the loading screen. The side
 * decides about the cost row, the goal and whether a gate pass is needed. `confirm` checks the
 * pass first and only then changes the screens.
 */
import { gatePass } from "../account/gatePass.ts";
import { UserData } from "../account/UserData.ts";
import { AppConfig } from "../core/AppConfig.ts";
import { ConfigMgr } from "../core/ConfigMgr.ts";
import { inTheDark } from "../core/inTheDark.ts";
import { ScreenTable } from "../core/ScreenTable.ts";
import { UIManager } from "../core/UIManager.ts";
import { PatternType } from "../framework/match/PatternType.ts";
import { SelMapViewUI } from "../ui/view/SelMapViewUI.ts";
import { GameMgr } from "../world/GameMgr.ts";
import { bindMainButton } from "./buttons/bindMainButton.ts";
import { clearNotch } from "./fitting/clearNotch.ts";
import { keepCovering } from "./fitting/keepCovering.ts";
import { fetchAhead } from "./choice/fetchAhead.ts";
import { testMatchLists } from "./choice/testMatchLists.ts";
import { stepBack } from "./buttons/stepBack.ts";
import { matchScreen } from "./wayIn/matchScreen.ts";

/** Aim of the match by side. */
const GOALS = {
  hunter: "击倒躲藏者，把他们变成木偶，别让人逃出大门",
  hider: "点亮4颗水晶，触摸圣杯，再逃出大门",
};

/** Map of the next match. The side was chosen in the lobby. */
export class SelMapView extends SelMapViewUI {
  /**
   * Read once per screen, so the cost shown and the check in `checkShawdowPass` belong to the same
   * side.
   */
  private readonly isBossPattern = GameMgr.instance.isPattern(PatternType.CatcherIII);

  get contentRoot() {
    return this.contentBox;
  }

  protected override onAwake(): void {
    super.onAwake();
    // `fetchAhead.castle` gets the same value at the end, so the map fetched early is the one set
    // here.
    GameMgr.instance.mapId = GameMgr.matchMap;
    keepCovering(this, [this.bg]);
    clearNotch(this, this.quitBtn, -13, 123);
    this.regClick(this.quitBtn, this.close);
    bindMainButton(this, this.sure_btn, this.confirm);
    // The text is written for both sides, but only hunters see it. A value of 2 reads `x2`.
    this.costBox.visible = this.isBossPattern;
    this.cost.text = `x${ConfigMgr.instance.getGlobalCfg().bossExpendTrafficPermit.value}`;
    this.goal.text = GOALS[this.isBossPattern ? "hunter" : "hider"];
    // Lists the opposite side: hiders for a hunter, catchers for a hider.
    if (AppConfig.SelectBoss) this.addChild(this.isBossPattern ? testMatchLists.hiders() : testMatchLists.catchers());
    fetchAhead.castle(GameMgr.matchMap);
  }

  private async confirm(): Promise<void> {
    if (!this.checkShawdowPass()) return;
    // Closing and opening share one callback, so the change of screens happens as one step of the
    // fade.
    await inTheDark(
      () => {
        UIManager.closeUI(ScreenTable.SelMapView);
        UIManager.openUI(ScreenTable.ResLoadView);
      },
      { dark: [100, 0], light: [100, 100] },
    );
  }

  /** Hunters need a gate pass, which is paid when the match starts. */
  private checkShawdowPass(): boolean {
    // Hiders pass without a look at their items. A hunter without a pass gets the hint screen, and
    // `confirm` stops. Nothing is deducted here.
    if (!this.isBossPattern || UserData.instance.hasProp(gatePass)) return true;
    UIManager.openUI(ScreenTable.itemPathTipView);
    return false;
  }

  private close(): void {
    matchScreen.show(false);
    stepBack(ScreenTable.SelMapView);
  }
}
