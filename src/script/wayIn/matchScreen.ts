import { ScreenTable } from "../../core/ScreenTable.ts";
import { UIManager } from "../../core/UIManager.ts";
import { GameMgr } from "../../world/GameMgr.ts";
import { createGameViewMgr } from "../GameViewMgr.ts";

/** Lies under all others, and stays open once it is; seen only while a match is near. */
export const matchScreen = {
  open(visible: boolean): void {
    const view = UIManager.openUI(ScreenTable.GameView, undefined, visible);
    if (!view) return matchScreen.show(visible);
    const hud = createGameViewMgr(GameMgr.instance, view);
    hud.init();
    GameMgr.instance.init(hud);
  },

  /** Under other screens it needn't be drawn. */
  show(visible: boolean): void {
    const view = UIManager.findUI(ScreenTable.GameView);
    if (view) view.visible = visible;
  },
};
