import type { MatchServices } from "../../framework/match/MatchServices.ts";

/** Takes back the player's press on the sneak button: its hands are free again. */
export function stopSneaking({ gameMgr: { keyBoardInput }, gameViewMgr: hud }: MatchServices): void {
  if (!keyBoardInput.click_SneakBtn) return;
  keyBoardInput.click_SneakBtn = false;
  hud.setSneakTxt(false);
  hud.showSkillBtn(true);
  hud.showroleSelfSkillBtn(true);
  hud.showPropBox(true);
}
