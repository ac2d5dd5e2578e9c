import type { Match } from "../../world/Match.ts";

/** The player's character goes out through the gate, in its light. From here on nothing can go wrong any more. */
export function vanishInGate(match: Match): void {
  const { gameViewMgr, mapMgr, allEntities, roleEntity } = match;
  gameViewMgr.hideAll();
  mapMgr.playCameraMaskAni(false);
  for (const { attrSystem } of allEntities) attrSystem.removeAllBuff();
  match.stopUpdates();
  roleEntity.stateSystem.isClear = true;
  void mapMgr.showEffectForTime("ef_role_door_flee", roleEntity.transform.position, 1500);
}
