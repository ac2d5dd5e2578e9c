import type { Vector3 } from "../../src/engine/space/Vector3.ts";
import type { GameEntity } from "../../src/framework/entity/GameEntity.ts";
import { NavMgr } from "../../src/framework/navigation/NavMgr.ts";
import type { Match } from "../../src/world/Match.ts";

/** Number of hide points to compare. */
const CANDIDATES = 8;
/** Metres of a detour that a metre more between the hide point and the catcher is worth. */
const DISTANCE_WEIGHT = 0.7;

/** Length of the path in metres, or Infinity if it begins towards the catcher. */
function pathLength(from: Vector3, to: Vector3, foe: Vector3): number {
  const path = NavMgr.instance.findPath(from, to);
  const { success, distance, curPathTargetPoint: corner } = path;
  const isBlocked =
    corner && from.distanceTo(foe) < distance && corner.clone().sub(from).angleTo(foe.clone().sub(from)) < Math.PI / 4;
  path.recover();
  return success && !isBlocked ? distance : Infinity;
}

/** Finds a free hide point near the player and far from the catcher. */
export function findHidePoint({ roleEntity, hidePointMStates }: Match, { transform }: GameEntity): Vector3 | undefined {
  const place = roleEntity.transform.position;
  const foe = transform.position;
  const isFree = (index: number) =>
    !hidePointMStates[index].isUsed() || hidePointMStates[index].isUsedBy(roleEntity._index);
  const near = hidePointMStates
    .filter((_, i) => isFree(i))
    .map(({ entity }) => entity.checkPos)
    .toSorted((a, b) => a.distanceToSquared(place) - b.distanceToSquared(place))
    .slice(0, CANDIDATES);
  let [best, least] = [near[0], Infinity];
  for (const point of near) {
    const gain = point.distanceTo(foe) * DISTANCE_WEIGHT;
    // The straight line is a lower bound of the path's length.
    if (point.distanceTo(place) - gain >= least) continue;
    const cost = pathLength(place, point, foe) - gain;
    if (cost < least) [best, least] = [point, cost];
  }
  return best;
}
