import type { GameEntity } from "../framework/entity/GameEntity.ts";
import { eyesOf, hasFreeView } from "./hasFreeView.ts";

/** Metres */
const REACH = 4;

/** A catcher or creature right before a hider, whomever it hunts. */
export function catcherAtHand(hider: GameEntity): GameEntity | undefined {
  const place = hider.transform.position;
  return hider.match.gameMgr.monsterCampEntities.find(
    (catcher) => !catcher.isPause && catcher.transform.position.distanceTo(place) < REACH && hasFreeView(eyesOf(hider), catcher),
  );
}
