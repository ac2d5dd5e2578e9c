import { matchTimer } from "../../engine/time/matchTimer.ts";
import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import type { Match } from "../../world/Match.ts";

/** Time until the player's character disappears, in ms. */
const FADE_DELAY = 100;
/** Duration of the light in ms. */
const LIGHT_TIME = 1500;

/** Lets the player's character leave through the gate. From here on the result can't change. */
export function vanishInGate(match: Match): void {
  const { gameViewMgr, mapMgr, allEntities, roleEntity } = match;
  gameViewMgr.hideAll();
  mapMgr.playCameraMaskAni(false);
  for (const entity of allEntities) {
    entity.attrSystem.removeAllBuff();
    // Their updates end here.
    if (entity.stateSystem.isMove) entity.playAni(AnimationTable.role.stand);
  }
  match.stopUpdates();
  roleEntity.stateSystem.isClear = true;
  matchTimer.once(FADE_DELAY, roleEntity, () => (roleEntity.model.active = false));
  void mapMgr.showEffectForTime("ef_role_door_flee", roleEntity.transform.position, LIGHT_TIME);
}
