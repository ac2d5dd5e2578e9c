import type { EventPayloads } from "../../core/EventPayloads.ts";
import type { AbsorbService } from "./AbsorbService.ts";
import type { GameService } from "./GameService.ts";
import type { HudService } from "./HudService.ts";
import type { ItemService } from "./ItemService.ts";
import type { MapService } from "./MapService.ts";
import type { PlayerService } from "./PlayerService.ts";
import type { ScreenService } from "./ScreenService.ts";

/** The services of a match for its characters, which have it as `match`. */
export interface MatchServices {
  readonly gameMgr: GameService;
  readonly mapMgr: MapService;
  readonly gameViewMgr: HudService;
  readonly screens: ScreenService;
  readonly player: PlayerService;
  readonly absorb: AbsorbService;
  items: ItemService;

  /** Listens on the global event bus until the match ends. */
  listen<Name extends keyof EventPayloads>(
    name: Name,
    caller: unknown,
    handler: (...payload: EventPayloads[Name]) => unknown,
  ): void;
}
