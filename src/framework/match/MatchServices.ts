import type { GameService } from "./GameService.ts";
import type { HudService } from "./HudService.ts";
import type { MapService } from "./MapService.ts";

/**
 * What characters, their systems, thoughts and skills need of the match around them, which lies above them. The mode
 * fills it in before it makes the characters; each of them hands it on as `match`.
 */
export interface MatchServices {
  gameMgr: GameService;
  mapMgr: MapService;
  gameViewMgr: HudService;
}
