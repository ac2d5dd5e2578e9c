import { Vector3 } from "../../engine/space/Vector3.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { CollisionGroups } from "../../framework/rays/CollisionGroups.ts";
import { wallHit } from "../camera/wallHit.ts";

/** Metres above the floor: lower than benches. */
const KNEES = 0.35;
/** Metres to both sides, and ahead. */
const ELBOWS = [-0.3, 0, 0.3];
const STEP = 0.9;

/** Where furniture or walls stop somebody who goes on. */
export function placesInWay({ transform }: GameEntity): Vector3[] {
  const { position, forward, right } = transform;
  // Characters look backwards from their nodes.
  const way = forward.negate();
  return ELBOWS.flatMap((aside) => {
    const from = new Vector3(0, KNEES, 0).add(position).addScaledVector(right, aside);
    const { succeeded, point } = wallHit(from, way, STEP, CollisionGroups.Obstacle);
    return succeeded ? point.clone() : [];
  });
}
