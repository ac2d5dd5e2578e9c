import { ScreenTable } from "../../core/ScreenTable.ts";
import { UIManager } from "../../core/UIManager.ts";
import { matchScreen } from "./matchScreen.ts";

export interface LobbyData {
  /** Set when the start screen opens the lobby. */
  isLoading?: boolean;
  /** Set after the tutorial. */
  isguide?: boolean;
  /** Called when the lobby closes. */
  closeCb?: () => void;
}

/** Opens the lobby above the hidden match screen. */
export function openLobby(data?: LobbyData): void {
  matchScreen.open(false);
  UIManager.openUI(ScreenTable.IndexView, data);
}
