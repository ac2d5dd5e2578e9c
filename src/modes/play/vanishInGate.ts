import { matchTimer } from "../../engine/time/matchTimer.ts";
import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import type { Match } from "../../world/Match.ts";

/** Time until the light has taken the player's character, and for which the light is seen, in ms. */
const GONE = 100;
const GLOW = 1500;

/** The player's character leaves through the gate, in its light. From here on nothing can go wrong any more. */
export function vanishInGate(match: Match): void {
  const { gameViewMgr, mapMgr, allEntities, roleEntity } = match;
  gameViewMgr.hideAll();
  mapMgr.playCameraMaskAni(false);
  for (const entity of allEntities) {
    entity.attrSystem.removeAllBuff();
    // Nobody gets any farther: the updates stop.
    if (entity.stateSystem.isMove) entity.playAni(AnimationTable.role.stand);
  }
  match.stopUpdates();
  roleEntity.stateSystem.isClear = true;
  matchTimer.once(GONE, roleEntity, () => (roleEntity.model.active = false));
  void mapMgr.showEffectForTime("ef_role_door_flee", roleEntity.transform.position, GLOW);
}
