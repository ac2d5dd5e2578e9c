import { ScreenTable } from "../../core/ScreenTable.ts";
import { UIManager } from "../../core/UIManager.ts";
import { matchScreen } from "./matchScreen.ts";

export interface LobbyData {
  /** Opened by the loading screen. */
  isLoading?: boolean;
  /** Opened after the guided first match. */
  isguide?: boolean;
  /** Called when the lobby closes. */
  closeCb?: () => void;
}

/** Opens the lobby over the match screen, which waits unseen until a match begins. */
export function openLobby(data?: LobbyData): void {
  matchScreen.open(false);
  UIManager.openUI(ScreenTable.IndexView, data);
}
