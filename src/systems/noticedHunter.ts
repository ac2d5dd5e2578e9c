import type { GameEntity } from "../framework/entity/GameEntity.ts";
import { eyesOf, hasFreeView } from "./hasFreeView.ts";

/** Metres from which steps are heard through walls, and from which a catcher in plain view frightens; metres of height between floors. */
const NEAR = 6;
const IN_VIEW = 10;
const SAME_FLOOR = 2.5;

function notices(hider: GameEntity, hunter: GameEntity): boolean {
  const [place, danger] = [hider.transform.position, hunter.transform.position];
  const distance = danger.distanceTo(place);
  if (distance < NEAR && Math.abs(danger.y - place.y) < SAME_FLOOR) return true;
  return distance < IN_VIEW && hasFreeView(eyesOf(hider), hunter);
}

/** The catcher or creature that is after a hider, as soon as the hider can know of it, and for as long as it is hunted. */
export function noticedHunter(hider: GameEntity): GameEntity | undefined {
  const known = hider.memorySystem.beHatredOriginMonster;
  if (known?.hatredSystem.target === hider) return known;
  for (const hunter of hider.match.gameMgr.monsterCampEntities) {
    if (hunter.hatredSystem.target === hider && notices(hider, hunter)) return hunter;
  }
  return undefined;
}
