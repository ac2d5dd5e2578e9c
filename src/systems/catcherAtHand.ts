import type { GameEntity } from "../framework/entity/GameEntity.ts";
import { seesOther } from "./seesOther.ts";

/** Distance at which a hider begins to run, in metres. */
const FLIGHT_DISTANCE = 7;
/** Distance at which it stops running, in metres. */
const SAFE_DISTANCE = 9;

/** A catcher or creature that a hider sees close by, even if it hunts another hider. */
export function catcherAtHand(hider: GameEntity): GameEntity | undefined {
  const { match, memorySystem, stateSystem } = hider;
  const fledFrom = stateSystem.isHiding ? undefined : memorySystem.beHatredOriginMonster;
  return match.gameMgr.monsterCampEntities.find(
    (catcher) => !catcher.isPause && seesOther(hider, catcher, catcher === fledFrom ? SAFE_DISTANCE : FLIGHT_DISTANCE),
  );
}
