import type { Vector3 } from "../../engine/space/Vector3.ts";
import { CollisionGroups } from "../../framework/rays/CollisionGroups.ts";
import { wallHit } from "./wallHit.ts";

const { CameraLeaf, CameraWall1, Obstacle } = CollisionGroups;

/** Distance that is kept from walls, in metres: cornices, frames and piers stand out from the boxes that rays meet. */
const CLEARANCE = 0.15;

/** Share of a way that is free of walls and furniture, from 0 to 1. */
export function freeShare(from: Vector3, way: Vector3): number {
  const length = way.length();
  const { succeeded, point } = wallHit(from, way, length + CLEARANCE, CameraWall1 | CameraLeaf | Obstacle);
  return succeeded ? Math.min(1, Math.max(0, point.distanceTo(from) - CLEARANCE) / length) : 1;
}
