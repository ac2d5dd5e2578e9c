import type { MatchServices } from "../../framework/match/MatchServices.ts";

/** Takes back the player's press on the sneak button, which had hidden the props. */
export function stopSneaking({ gameMgr: { keyBoardInput }, gameViewMgr }: MatchServices): void {
  if (keyBoardInput.click_SneakBtn) gameViewMgr.showPropBox(true);
  keyBoardInput.click_SneakBtn = false;
  gameViewMgr.setSneakTxt(false);
}
