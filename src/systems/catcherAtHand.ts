import type { GameEntity } from "../framework/entity/GameEntity.ts";
import { isInReach } from "../framework/geometry/isInReach.ts";
import { seesOther } from "./seesOther.ts";

/** Metres from which a hider runs, and up to which it goes on. */
const USUAL = { reach: 4, goesOn: 6 };
/** The same before the player, who wants to be feared. */
const PLAYER = { reach: 10, goesOn: 12 };

/** A catcher or creature that a hider sees right before it, whomever it hunts. */
export function catcherAtHand(hider: GameEntity): GameEntity | undefined {
  const { match, memorySystem, stateSystem } = hider;
  const fledFrom = stateSystem.isHiding ? undefined : memorySystem.beHatredOriginMonster;
  return match.gameMgr.monsterCampEntities.find((catcher) => {
    const { reach, goesOn } = catcher.isMainRole ? PLAYER : USUAL;
    if (catcher.isPause) return false;
    // It hears the player's steps behind a corner, too: else it would look round that again and again.
    if (catcher === fledFrom && catcher.isMainRole) return isInReach(hider.transform.position, catcher.transform.position, goesOn);
    return seesOther(hider, catcher, catcher === fledFrom ? goesOn : reach);
  });
}
