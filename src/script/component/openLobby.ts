import { ScreenTable } from "../../core/ScreenTable.ts";
import { UIManager } from "../../core/UIManager.ts";
import { GameMgr } from "../../world/GameMgr.ts";
import { isPlaceOpen } from "../../world/openPlace.ts";

export interface LobbyData {
  /** Opened by the loading screen. */
  isLoading?: boolean;
  /** Opened after the guided first match. */
  isguide?: boolean;
  /** Called when the lobby closes. */
  closeCb?: () => void;
}

/** Opens the lobby over the match screen, which waits unseen until a match begins. */
export function openLobby(data: LobbyData): void {
  if (isPlaceOpen(ScreenTable.GameView)) UIManager.openUI(ScreenTable.GameView, undefined, false);
  GameMgr.instance.init();
  UIManager.openUI(ScreenTable.IndexView, data);
}
