import { AppConfig } from "../../core/AppConfig.ts";
import { debugLog } from "../../core/debugLog.ts";
import { fetchPicture } from "../../core/fetchPicture.ts";
import { fetchPicturesOf } from "../../core/fetchPicturesOf.ts";
import { ScreenTable } from "../../core/ScreenTable.ts";
import { UIManager } from "../../core/UIManager.ts";
import { PatternType } from "../../framework/match/PatternType.ts";
import { rowsWithoutClass } from "../../skills/rowsWithoutClass.ts";
import { GetRewardViewUI } from "../../ui/view/GetRewardViewUI.ts";
import { GetRoleViewUI } from "../../ui/view/GetRoleViewUI.ts";
import { GuideSelectRoleViewUI } from "../../ui/view/GuideSelectRoleViewUI.ts";
import { IndexViewUI } from "../../ui/view/IndexViewUI.ts";
import { SignViewUI } from "../../ui/view/SignViewUI.ts";
import { GameMgr } from "../../world/GameMgr.ts";
import { openPlace } from "../../world/openPlace.ts";
import { playerAvatar } from "../characters/playerAvatar.ts";
import { openLobby } from "./openLobby.ts";

/** Ways from the start screen into the game. The data tables must be loaded. */
export const wayIn = {
  /** Loads the pictures of the first screens. */
  async fetchPictures(): Promise<void> {
    const layouts = [IndexViewUI, SignViewUI, GetRewardViewUI, GetRoleViewUI, GuideSelectRoleViewUI];
    await Promise.all([fetchPicture(playerAvatar()), fetchPicturesOf(...layouts)]);
  },

  /** For new players. */
  chooseRole(): void {
    GameMgr.instance.mapId = GameMgr.guideMap;
    UIManager.openUI(ScreenTable.GuideSelectRoleView);
  },

  enterLobby(): void {
    if (AppConfig.DebugLog) debugLog("tables", rowsWithoutClass());
    GameMgr.instance.changePattern(AppConfig.debug_instGameModeBoss ? PatternType.CatcherIII : PatternType.Normal);
    openLobby({ isLoading: true });
    if (AppConfig.debug_instGame) void openPlace(ScreenTable.ResLoadView);
  },
};

export type WayIn = typeof wayIn;
