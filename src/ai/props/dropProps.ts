import { chance } from "../../core/common/chance.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { nearestFloor } from "../walking/nearestFloor.ts";

/** Metres to either side. */
const SCATTER = 0.5;

/** Scatters all that a hider carries about the floor, where others can pick it up. */
export function dropProps({ propSystem, transform, match }: GameEntity): void {
  for (let prop = propSystem.takeFirstProp(); prop; prop = propSystem.takeFirstProp()) {
    const place = transform.position;
    place.x += chance.randomRange(-SCATTER, SCATTER);
    place.z += chance.randomRange(-SCATTER, SCATTER);
    prop.unBindOwener();
    prop.showSp(true);
    prop.showFloatAni(nearestFloor(place));
    match.gameMgr.reduceProp(prop.cfg.id, 1);
  }
}
