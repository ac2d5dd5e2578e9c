import { floorUnder } from "../../ai/walking/floorUnder.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { freeShare } from "../../world/camera/freeShare.ts";

const UP = new Vector3(0, 1, 0);
const RADIANS = Math.PI / 180;
/** Metres from the middle between both, the best first, and above the floor. */
const AWAY = [4.5, 3.6, 2.8];
const ABOVE = 2.1;
/** Metres above the floor of what is to be seen of who stands, and of who lies. */
const NECK = 1.6;
const BODY = 0.4;
/** Degrees from one place to the next round them, and between both as they are seen at best. */
const STEP = 15;
const APART = 32;
/** Metres to both sides of a hunter's neck that its body hides, and from a camera to that at least. */
const BROAD = 0.9;
const NEAREST = 2.3;
/** Metres above the floor at which one looks, and beside them: buttons lie over the right of the picture. */
const WAIST = 0.8;
const ASIDE = 0.5;
/** What a metre less costs, in degrees, and a degree by which the view turns. */
const NEARER = 8;
const TURN = 0.6;
/** Degrees by which it turns at most: on a longer way neither of both would be in the picture. */
const FARTHEST = 60;

/** Nothing hides the one from the other: no wall, and no furniture. */
const isFree = (from: Vector3, to: Vector3): boolean => freeShare(from, to.clone().sub(from)) === 1;

/** Where a camera stands, and what it looks at. */
interface Seat {
  place: Vector3;
  lookAt: Vector3;
}

/** Where a camera sees hunter and victim side by side, with nothing before them, and not from beyond a railing; `view`: where one looks now. Both are places on the floor. */
export function ritualSeat(hunter: Vector3, victim: Vector3, view: Vector3): Seat | undefined {
  const middle = hunter.clone().lerp(victim, 0.5);
  const body = victim.clone().setY(victim.y + BODY);
  const neck = hunter.clone().setY(hunter.y + NECK);
  const seats = AWAY.flatMap((away) =>
    Array.from({ length: 360 / STEP }, (_, i) => {
      const way = view.clone().setY(0).normalize().applyAxisAngle(UP, i * STEP * RADIANS);
      const place = middle.clone().addScaledVector(way, -away).setY(hunter.y + ABOVE);
      const lookAt = middle.clone().setY(hunter.y + WAIST).addScaledVector(way.clone().cross(UP), ASIDE);
      const apart = neck.clone().sub(place).setY(0).angleTo(body.clone().sub(place).setY(0)) / RADIANS;
      const turn = way.angleTo(view) / RADIANS;
      const metres = place.distanceTo(neck);
      const isWhole = turn < FARTHEST && metres > NEAREST && apart * RADIANS > Math.atan(BROAD / metres);
      return { place, lookAt, isWhole, cost: Math.abs(apart - APART) + (AWAY[0] - away) * NEARER + turn * TURN };
    }),
  );
  const whole = seats.filter(({ isWhole }) => isWhole).sort((a, b) => a.cost - b.cost);
  return whole.find(({ place, lookAt }) => floorUnder(place) !== undefined && [body, neck, lookAt].every((seen) => isFree(seen, place)));
}
