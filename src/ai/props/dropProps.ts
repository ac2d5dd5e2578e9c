import { chance } from "../../core/common/chance.ts";
import { fixedVector } from "../../engine/space/fixedVector.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { nearestFloor } from "../walking/nearestFloor.ts";

/** Metres to either side. */
const SCATTER = 0.5;
/** They float lower than other things, so that who stands beside them can reach them. */
const LOWER = fixedVector(0, 0.5, 0);

/** Scatters all that a hider carries about the floor, where others can pick it up. */
export function dropProps({ propSystem, transform, match }: GameEntity): void {
  const { props } = match.gameMgr;
  for (let prop = propSystem.takeFirstProp(); prop; prop = propSystem.takeFirstProp()) {
    const place = transform.position;
    place.x += chance.randomRange(-SCATTER, SCATTER);
    place.z += chance.randomRange(-SCATTER, SCATTER);
    prop.unBindOwener();
    prop.showFloatAni(nearestFloor(place).sub(LOWER));
    if (!props.includes(prop)) props.push(prop);
    match.gameMgr.reduceProp(prop.cfg.id, 1);
  }
}
