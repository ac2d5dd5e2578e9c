import { Vector3 } from "../../engine/space/Vector3.ts";
import { wallHit } from "./wallHit.ts";

/** Metres from the middle between both at least, from walls, and above the floor. */
const LEAST = 1.7;
const OFF_WALLS = 0.4;
const ABOVE = 2;
const CHEST = 1;
const UP = new Vector3(0, 1, 0);
/** Degrees from the player's back: from the side one sees hands and face. */
const WAYS = [70, -70, 95, -95, 45, -45];
/** What a metre less between camera and player costs, and what a radian: nobody likes to be spun round. */
const NEAR = 2;
const TURN = 1;

/** Where a camera sees player and somebody, or something, side by side: where there is room. `away`: metres at best; `view`: where one looks now. */
export function besideBoth(player: Vector3, other: Vector3, away: number, view: Vector3): Vector3 {
  const middle = player.clone().lerp(other, 0.5).setY(player.y + CHEST);
  const back = player.clone().sub(other).setY(0).normalize();
  const places = WAYS.map((degrees) => {
    const way = back.clone().applyAxisAngle(UP, (degrees * Math.PI) / 180);
    const { succeeded, point } = wallHit(middle, way, away + OFF_WALLS);
    const room = succeeded ? point.distanceTo(middle) - OFF_WALLS : away;
    const place = way.clone().multiplyScalar(Math.max(LEAST, room)).add(middle).setY(player.y + ABOVE);
    return { place, worth: room * NEAR - way.negate().angleTo(view) * TURN };
  });
  return places.reduce((best, one) => (one.worth > best.worth ? one : best)).place;
}
