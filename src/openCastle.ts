import { AppConfig } from "./core/AppConfig.ts";
import { pictureQuality } from "./core/pictureQuality.ts";
import { StageConfig } from "./core/StageConfig.ts";
import { SceneRenderer } from "./engine/space/drawing/SceneRenderer.ts";
import type { Display } from "./engine/stage/draw/openDisplay.ts";
import { MatchPhase } from "./framework/match/MatchPhase.ts";
import { modes } from "./modes/modes.ts";
import { type WayIn, wayIn } from "./script/wayIn/wayIn.ts";
import { scripts } from "./scripts.ts";
import { SkillClassRegistry } from "./skills/SkillClassRegistry.ts";
import { GameMgr } from "./world/GameMgr.ts";

/**
 * Readies all that lies behind the gate: lobby and matches, the larger part of the game's script. The page fetches it
 * while the way to the gate is shown. `display` is absent where nobody looks.
 */
export function openCastle(display?: Display): WayIn {
  StageConfig.registerScripts(scripts);
  SkillClassRegistry.instance.init();
  GameMgr.instance.modes = modes;
  pictureQuality.isPlaying = () => GameMgr.instance.curPhase === MatchPhase.game;
  display?.showScenes(new SceneRenderer(() => AppConfig.IS_CHEAP_PHONE));
  return wayIn;
}
