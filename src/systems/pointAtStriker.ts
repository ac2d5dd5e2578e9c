import { matchTimer } from "../engine/time/matchTimer.ts";
import type { GameEntity } from "../framework/entity/GameEntity.ts";

/** Time for which the arrow is shown, in ms. */
const DURATION = 1500;

/** After a blow, an arrow at the edge of the screen points at an attacker that isn't visible. */
export function pointAtStriker(victim: GameEntity, striker: GameEntity): void {
  const arrow = {};
  const update = () => victim.match.gameViewMgr.updateIndicationPos(0, victim, striker, true);
  matchTimer.frameLoop(1, arrow, update);
  matchTimer.once(DURATION, arrow, () => matchTimer.clearAll(arrow));
}
