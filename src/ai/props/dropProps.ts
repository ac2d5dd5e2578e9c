import { chance } from "../../core/common/chance.ts";
import { fixedVector } from "../../engine/space/fixedVector.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { nearestFloor } from "../walking/nearestFloor.ts";

/** Largest distance to either side, in metres. */
const SCATTER_DISTANCE = 0.5;
/** Dropped props float lower than others, so that they can be reached. */
const FLOATING_OFFSET = fixedVector(0, 0.5, 0);

/** Drops all props of a character around it. */
export function dropProps({ propSystem, transform, match }: GameEntity): void {
  const { props } = match.gameMgr;
  for (let prop = propSystem.takeFirstProp(); prop; prop = propSystem.takeFirstProp()) {
    const place = transform.position;
    place.x += chance.randomRange(-SCATTER_DISTANCE, SCATTER_DISTANCE);
    place.z += chance.randomRange(-SCATTER_DISTANCE, SCATTER_DISTANCE);
    prop.unBindOwener();
    prop.showFloatAni(nearestFloor(place).sub(FLOATING_OFFSET));
    if (!props.includes(prop)) props.push(prop);
    match.gameMgr.reduceProp(prop.cfg.id, 1);
  }
}
