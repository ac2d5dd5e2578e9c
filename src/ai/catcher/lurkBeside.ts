import type { Vector3 } from "../../engine/space/Vector3.ts";
import { nearestOn } from "../../framework/geometry/nearestOn.ts";
import type { HidePointObject } from "../../framework/match/HidePointObject.ts";
import { nearestFloor } from "../walking/nearestFloor.ts";
import { stepOnFloor } from "../walking/stepOnFloor.ts";

/** Metres from the door at which a helper waits, at the least, and that it keeps from the way between door and hunter. */
const OFF = 4;
const LEAST = 2.6;
const LANE = 1.8;
/** Ways from the door, as shares of how it opens and of what is to its right. */
const WAYS = [
  [0.5, 0.9],
  [0.5, -0.9],
  [0.1, 1],
  [0.1, -1],
  [1, 0],
] as const;

/** Where a helper waits for who sits in a hide point: near by, but not between the door and the player who hunts. */
export function lurkBeside({ sp, camera }: HidePointObject, hunter: Vector3, own: Vector3): Vector3 {
  const { forward, right } = camera.transform;
  const door = nearestFloor(sp.transform.position.addScaledVector(forward, 1));
  const places = WAYS.map(([out, aside]) => {
    const way = forward.clone().multiplyScalar(out).addScaledVector(right, aside).setLength(OFF);
    return door.clone().add(stepOnFloor(door, way) ?? way.setLength(0));
  });
  const room = (place: Vector3) => Math.min(nearestOn(door, hunter, place).distanceTo(place) / LANE, door.distanceTo(place) / LEAST);
  const free = places.filter((place) => room(place) >= 1).sort((a, b) => a.distanceTo(own) - b.distanceTo(own));
  return free[0] ?? places.sort((a, b) => room(b) - room(a))[0];
}
