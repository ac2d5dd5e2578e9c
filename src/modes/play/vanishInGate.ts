import { fixedVector } from "../../engine/space/fixedVector.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { faceAlong } from "../../framework/geometry/faceAlong.ts";
import { gatePlace } from "../../framework/match/gatePlace.ts";
import type { Match } from "../../world/Match.ts";

/** Metres from the gate: where the camera goes, into the hall, and what it sees from there. */
const FROM_HALL = fixedVector(1, 1.8, 6.5);
const LIGHT = fixedVector(0, 1.7, 0);

/** Where it runs on to, in the light of the gate, and ms until it is there. */
const OUTSIDE = fixedVector(0, 0, -0.5);
const RUN = 500;
const GLOW = 1500;

/** It is seen until the light takes it. */
function runOut(hider: GameEntity): void {
  const { transform } = hider;
  const [from, began] = [transform.position, matchTimer.now];
  hider.stateSystem.isClear = true;
  faceAlong(transform, OUTSIDE.clone().sub(from));
  hider.playAni(AnimationTable.role.run);
  const runOn = (): void => {
    const share = Math.min(1, (matchTimer.now - began) / RUN);
    transform.position = from.clone().lerp(OUTSIDE, share);
    if (share < 1) return;
    matchTimer.clear(hider, runOn);
    hider.model.active = false;
  };
  matchTimer.frameLoop(1, hider, runOn);
}

/** The player's character goes out through the gate, in its light. From here on nothing can go wrong any more. */
export function vanishInGate(match: Match): void {
  const { gameViewMgr, mapMgr, allEntities, roleEntity } = match;
  gameViewMgr.hideAll();
  mapMgr.playCameraMaskAni(false);
  mapMgr.cameraScript.removeControl();
  // Whoever ran looking back would see nothing of it but the gate's wing.
  void mapMgr.cameraScript.moveToFixedPos(gatePlace.clone().add(FROM_HALL), gatePlace.clone().add(LIGHT));
  for (const entity of allEntities) {
    entity.attrSystem.removeAllBuff();
    // It won't get any farther.
    if (entity.stateSystem.isMove) entity.playAni(AnimationTable.role.stand);
  }
  match.stopUpdates();
  runOut(roleEntity);
  void mapMgr.showEffectForTime("ef_role_door_flee", OUTSIDE, GLOW);
}
