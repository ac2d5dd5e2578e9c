import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { isInReach } from "../../framework/geometry/isInReach.ts";
import { countCaught } from "../countCaught.ts";

/** Metres from which it shows them once the player has caught somebody: he knows the sounds by then. */
const AT_HAND = 7;

/** Shows the player's catcher whom it hears: an arrow for its prey while that is near, and the shape of who moves behind a wall. */
export class HeardShapes {
  constructor(private readonly entity: GameEntity) {}

  show(i: number, target: GameEntity, isNear: boolean, isBehindWall: boolean): void {
    const { gameViewMgr, gameMgr: { prey = target } } = this.entity.match;
    const isShown = !countCaught(this.entity) || isInReach(target.transform.position, this.entity.transform.position, AT_HAND);
    gameViewMgr.updateIndicationPos(i, this.entity, target, isNear && isShown && target === prey);
    target.showThroughWalls(this, isBehindWall && isShown);
  }
}
