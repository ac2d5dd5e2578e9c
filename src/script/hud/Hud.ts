import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { GameService } from "../../framework/match/GameService.ts";
import type { GameView } from "../GameView.ts";

/** What all operations of the match screen share. Their timers belong to it, so that `clearView` ends them at once. */
export interface Hud {
  readonly match: Pick<GameService, "isPattern"> & { readonly roleEntity: GameEntity | undefined };
  readonly view: GameView;
}
