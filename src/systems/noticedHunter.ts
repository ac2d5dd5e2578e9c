import type { GameEntity } from "../framework/entity/GameEntity.ts";
import { eyesOf, hasFreeView } from "./hasFreeView.ts";

/** Metres from which steps are heard through walls, and from which a catcher in plain view frightens; metres of height between floors. */
const NEAR = 6;
const IN_VIEW = 16;
const SAME_FLOOR = 2.5;

function notices(hider: GameEntity, hunter: GameEntity): boolean {
  const { position: place } = hider.transform;
  const { position } = hunter.transform;
  const distance = position.distanceTo(place);
  if (distance < NEAR && Math.abs(position.y - place.y) < SAME_FLOOR) return true;
  return distance < IN_VIEW && hasFreeView(eyesOf(hider), hunter);
}

/** The catcher or creature that is after a hider, as soon as the hider can know of it. */
export function noticedHunter(hider: GameEntity): GameEntity | undefined {
  return hider.match.gameMgr.monsterCampEntities.find((hunter) => hunter.hatredSystem.target === hider && notices(hider, hunter));
}
