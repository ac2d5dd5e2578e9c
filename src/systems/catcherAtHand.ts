import type { GameEntity } from "../framework/entity/GameEntity.ts";
import { seesOther } from "./seesOther.ts";

/** Metres from which a hider runs, and up to which it goes on. */
const REACH = 7;
const GOES_ON = 9;

/** A catcher or creature that a hider sees right before it, whomever it hunts. */
export function catcherAtHand(hider: GameEntity): GameEntity | undefined {
  const { match, memorySystem, stateSystem } = hider;
  const fledFrom = stateSystem.isHiding ? undefined : memorySystem.beHatredOriginMonster;
  return match.gameMgr.monsterCampEntities.find(
    (catcher) => !catcher.isPause && seesOther(hider, catcher, catcher === fledFrom ? GOES_ON : REACH),
  );
}
