import { ScreenTable } from "../../core/ScreenTable.ts";
import { UIManager } from "../../core/UIManager.ts";
import { GameMgr } from "../../world/GameMgr.ts";
import { createGameViewMgr } from "../GameViewMgr.ts";

export interface LobbyData {
  /** Opened by the loading screen. */
  isLoading?: boolean;
  /** Opened after the guided first match. */
  isguide?: boolean;
  /** Called when the lobby closes. */
  closeCb?: () => void;
}

/** It stays open from now on; `visible` only while a match is near. */
export function openMatchScreen(visible: boolean): void {
  const view = UIManager.openUI(ScreenTable.GameView, undefined, visible);
  if (view) {
    const hud = createGameViewMgr(GameMgr.instance, view);
    hud.init();
    GameMgr.instance.init(hud);
  } else showMatchScreen(visible);
}

/** Under other screens it needn't be drawn. */
export function showMatchScreen(visible: boolean): void {
  const view = UIManager.findUI(ScreenTable.GameView);
  if (view) view.visible = visible;
}

/** Opens the lobby over the match screen, which waits unseen until a match begins. */
export function openLobby(data?: LobbyData): void {
  openMatchScreen(false);
  UIManager.openUI(ScreenTable.IndexView, data);
}
