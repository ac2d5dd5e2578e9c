import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { GameService } from "../../framework/match/GameService.ts";
import type { GameView } from "../GameView.ts";

/** Shared by all HUD operations. It owns their timers, so that `clearView` can stop them together. */
export interface Hud {
  readonly match: Pick<GameService, "isPattern"> & { readonly roleEntity: GameEntity | undefined };
  readonly view: GameView;
}
