import { matchTimer } from "../engine/time/matchTimer.ts";
import type { GameEntity } from "../framework/entity/GameEntity.ts";

/** Time for which the arrow stays, in ms. */
const DURATION = 1500;

/** After a blow an arrow at the edge of the picture points at the striker, for as long as that one isn't seen. */
export function pointAtStriker(victim: GameEntity, striker: GameEntity): void {
  const arrow = {};
  const update = () => victim.match.gameViewMgr.updateIndicationPos(0, victim, striker, true);
  matchTimer.frameLoop(1, arrow, update);
  matchTimer.once(DURATION, arrow, () => matchTimer.clearAll(arrow));
}
