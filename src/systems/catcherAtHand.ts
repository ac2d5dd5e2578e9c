import type { GameEntity } from "../framework/entity/GameEntity.ts";
import { eyesOf, hasFreeView } from "./hasFreeView.ts";

/** Metres from which a hider runs, and up to which it goes on. */
const REACH = 4;
const GOES_ON = 6;

/** A catcher or creature right before a hider, whomever it hunts. */
export function catcherAtHand(hider: GameEntity): GameEntity | undefined {
  const { match, memorySystem, stateSystem, transform } = hider;
  const place = transform.position;
  const fledFrom = stateSystem.isHiding ? undefined : memorySystem.beHatredOriginMonster;
  return match.gameMgr.monsterCampEntities.find((catcher) => {
    const reach = catcher === fledFrom ? GOES_ON : REACH;
    return !catcher.isPause && catcher.transform.position.distanceTo(place) < reach && hasFreeView(eyesOf(hider), catcher);
  });
}
