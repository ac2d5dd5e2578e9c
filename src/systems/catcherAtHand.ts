import { ConfigMgr } from "../core/ConfigMgr.ts";
import type { GameEntity } from "../framework/entity/GameEntity.ts";
import { seesOther } from "./seesOther.ts";

/** A catcher or creature that a hider sees close by, even if it hunts another hider. */
export function catcherAtHand(hider: GameEntity): GameEntity | undefined {
  const { match, memorySystem, stateSystem } = hider;
  const fledFrom = stateSystem.isHiding ? undefined : memorySystem.beHatredOriginMonster;
  const { hiderFleeDistance, hiderSafeDistance } = ConfigMgr.instance.getGlobalCfg();
  const range = (catcher: GameEntity) => (catcher === fledFrom ? hiderSafeDistance : hiderFleeDistance).value;
  return match.gameMgr.monsterCampEntities.find(
    (catcher) => !catcher.isPause && seesOther(hider, catcher, range(catcher)),
  );
}
