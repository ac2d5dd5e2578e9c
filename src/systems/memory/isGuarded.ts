import { ConfigMgr } from "../../core/ConfigMgr.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";

/** Whether a catcher is so near to somebody on the floor that friends stay away. */
export function isGuarded({ match, transform }: GameEntity): boolean {
  const { value } = ConfigMgr.instance.getDeedDecisionCfg().rescue_catcherDistance;
  const place = transform.position;
  const isNear = (catcher: GameEntity) => catcher.transform.position.distanceTo(place) < value;
  return match.gameMgr.monsterCampEntities.some((catcher) => !catcher.isPause && !catcher.stateSystem.isOut && isNear(catcher));
}
