import type { AbsorbService } from "./AbsorbService.ts";
import type { GameService } from "./GameService.ts";
import type { HudService } from "./HudService.ts";
import type { ItemService } from "./ItemService.ts";
import type { MapService } from "./MapService.ts";
import type { PlayerService } from "./PlayerService.ts";

/**
 * What characters, their systems, thoughts and skills need of the match around them, which lies above them. The mode
 * fills it in before it makes the characters; each of them hands it on as `match`.
 */
export interface MatchServices {
  gameMgr: GameService;
  mapMgr: MapService;
  gameViewMgr: HudService;
  player: PlayerService;
  absorb: AbsorbService;
  items: ItemService;
}
