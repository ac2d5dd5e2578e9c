import { ScreenTable } from "../src/core/ScreenTable.ts";
import { StageConfig } from "../src/core/StageConfig.ts";
import { UIManager } from "../src/core/UIManager.ts";
import { type GameViewMgr, createGameViewMgr } from "../src/script/GameViewMgr.ts";
import { scripts } from "../src/scripts.ts";
import { GameMgr } from "../src/world/GameMgr.ts";
import { openTables } from "./openTables.ts";

/** Opens the match screen that players see. */
export async function openHud(): Promise<GameViewMgr> {
  await openTables();
  StageConfig.registerScripts(scripts);
  UIManager.initMaskBox();
  const hud = createGameViewMgr(GameMgr.instance, UIManager.openUI(ScreenTable.GameView)!);
  hud.init();
  return hud;
}
