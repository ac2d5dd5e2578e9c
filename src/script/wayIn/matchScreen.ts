import { ScreenTable } from "../../core/ScreenTable.ts";
import { UIManager } from "../../core/UIManager.ts";
import { GameMgr } from "../../world/GameMgr.ts";
import { createGameViewMgr } from "../GameViewMgr.ts";

/** The match screen. It stays open below all others, and is visible only around a match. */
export const matchScreen = {
  open(visible: boolean): void {
    const view = UIManager.openUI(ScreenTable.GameView, undefined, visible);
    if (!view) return matchScreen.show(visible);
    const hud = createGameViewMgr(GameMgr.instance, view);
    hud.init();
    GameMgr.instance.init(hud);
  },

  /** A hidden match screen is not drawn. */
  show(visible: boolean): void {
    const view = UIManager.findUI(ScreenTable.GameView);
    if (view) view.visible = visible;
  },
};
