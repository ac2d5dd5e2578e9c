import type { GameEntity } from "../framework/entity/GameEntity.ts";
import { isInReach } from "../framework/geometry/isInReach.ts";
import { seesOther } from "./seesOther.ts";

/** Hearing works through walls. */
function notices(hider: GameEntity, hunter: GameEntity): boolean {
  const [place, danger] = [hider.transform.position, hunter.transform.position];
  const isHeard = isInReach(danger, place, hider.roleData.cfg.hearDistance);
  return isHeard || seesOther(hider, hunter);
}

/** The catcher or creature that hunts a hider, if the hider has noticed it. */
export function noticedHunter(hider: GameEntity): GameEntity | undefined {
  const known = hider.memorySystem.beHatredOriginMonster;
  if (known?.hatredSystem.target === hider) return known;
  for (const hunter of hider.match.gameMgr.monsterCampEntities) {
    if (hunter.hatredSystem.target === hider && notices(hider, hunter)) return hunter;
  }
  return undefined;
}
