import type { Vector3 } from "../../src/engine/space/Vector3.ts";
import type { GameEntity } from "../../src/framework/entity/GameEntity.ts";
import { NavMgr } from "../../src/framework/navigation/NavMgr.ts";
import type { Match } from "../../src/world/Match.ts";

/** Places that are thought of. */
const CHOICE = 8;
/** Metres of a detour that are worth it to have a metre more between oneself and the catcher. */
const FEAR = 0.7;

/** Metres of the way, or Infinity when it begins towards the catcher. */
function lengthOfWay(from: Vector3, to: Vector3, foe: Vector3): number {
  const path = NavMgr.instance.findPath(from, to);
  const { success, distance, curPathTargetPoint: corner } = path;
  const isBlocked = corner && from.distanceTo(foe) < distance && corner.clone().sub(from).angleTo(foe.clone().sub(from)) < Math.PI / 4;
  path.recover();
  return success && !isBlocked ? distance : Infinity;
}

/** A free place to hide that is near, and far from the catcher. */
export function findRefuge({ roleEntity, hidePointMStates }: Match, { transform }: GameEntity): Vector3 | undefined {
  const place = roleEntity.transform.position;
  const foe = transform.position;
  const isFree = (index: number) => !hidePointMStates[index].isUsed() || hidePointMStates[index].isUsedBy(roleEntity._index);
  const near = hidePointMStates
    .filter((_, i) => isFree(i))
    .map(({ entity }) => entity.checkPos)
    .toSorted((a, b) => a.distanceToSquared(place) - b.distanceToSquared(place))
    .slice(0, CHOICE);
  let [best, least] = [near[0], Infinity];
  for (const point of near) {
    const gain = point.distanceTo(foe) * FEAR;
    // No way is shorter than the straight one.
    if (point.distanceTo(place) - gain >= least) continue;
    const cost = lengthOfWay(place, point, foe) - gain;
    if (cost < least) [best, least] = [point, cost];
  }
  return best;
}
