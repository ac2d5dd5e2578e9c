import type { Transform } from "../space/Transform.ts";
import type { Vector3 } from "../space/Vector3.ts";

/** Where one listens from. */
export type Ears = Pick<Transform, "position" | "right" | "forward">;

/** Metres within which a sound loses its side: who walks past doesn't jump from ear to ear. */
const CLOSE = 2;

/** `side`: from -1, left, to 1, right. `behind`: 0 for all that is in front, 1 right behind. */
export function directionOf(place: Vector3, { position, right, forward }: Ears): { side: number; behind: number } {
  const way = place.clone().sub(position);
  const metres = Math.max(way.length(), CLOSE);
  return { side: way.dot(right) / metres, behind: Math.max(0, -way.dot(forward) / metres) };
}
