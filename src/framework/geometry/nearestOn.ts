import type { Vector3 } from "../../engine/space/Vector3.ts";

/** The point of a line segment that is nearest to a place. */
export function nearestOn(from: Vector3, to: Vector3, place: Vector3): Vector3 {
  const segment = to.clone().sub(from);
  const share = place.clone().sub(from).dot(segment) / (segment.lengthSq() || 1);
  return from.clone().addScaledVector(segment, Math.min(1, Math.max(0, share)));
}
