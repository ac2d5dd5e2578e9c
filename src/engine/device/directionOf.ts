import type { Transform } from "../space/Transform.ts";
import type { Vector3 } from "../space/Vector3.ts";

/** Position and orientation of the listener. */
export type Ears = Pick<Transform, "position" | "right" | "forward">;

/** Distance in metres below which sounds move to the centre, so that they don't jump from ear to ear. */
const MIN_DISTANCE = 2;

/** Direction of a sound. `side`: -1 left to 1 right. `behind`: 0 in front to 1 right behind. */
export function directionOf(place: Vector3, { position, right, forward }: Ears): { side: number; behind: number } {
  const offset = place.clone().sub(position);
  const distance = Math.max(offset.length(), MIN_DISTANCE);
  return { side: offset.dot(right) / distance, behind: Math.max(0, -offset.dot(forward) / distance) };
}
