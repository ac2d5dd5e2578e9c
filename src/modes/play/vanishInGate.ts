import { fixedVector } from "../../engine/space/fixedVector.ts";
import { gatePlace } from "../../framework/match/gatePlace.ts";
import type { Match } from "../../world/Match.ts";

/** Metres from the gate: where the camera goes, into the hall, and what it sees from there. */
const FROM_HALL = fixedVector(1, 1.8, 6.5);
const LIGHT = fixedVector(0, 1.7, 0);

/** The player's character goes out through the gate, in its light. From here on nothing can go wrong any more. */
export function vanishInGate(match: Match): void {
  const { gameViewMgr, mapMgr, allEntities, roleEntity } = match;
  gameViewMgr.hideAll();
  mapMgr.playCameraMaskAni(false);
  // Whoever ran looking back would see nothing of it but the gate's wing.
  void mapMgr.cameraScript.moveToFixedPos(gatePlace.clone().add(FROM_HALL), gatePlace.clone().add(LIGHT));
  for (const { attrSystem } of allEntities) attrSystem.removeAllBuff();
  match.stopUpdates();
  roleEntity.stateSystem.isClear = true;
  void mapMgr.showEffectForTime("ef_role_door_flee", roleEntity.transform.position, 1500);
}
