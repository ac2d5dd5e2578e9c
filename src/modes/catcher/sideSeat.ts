import { floorUnder } from "../../ai/walking/floorUnder.ts";
import { fixedVector } from "../../engine/space/fixedVector.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { nearestOn } from "../../framework/geometry/nearestOn.ts";
import { freeShare } from "../../world/camera/freeShare.ts";

const UP = fixedVector(0, 1, 0);
const RADIANS = Math.PI / 180;
/** Metres from the middle between both, the best first, and above the floor: from higher up one sees over tables. */
const AWAY = [4.5, 3.6, 2.8, 5.6];
const ABOVE = [2.1, 2.9];
/** Metres above the floor of what is to be seen of who stands, and of who lies, or at least rises on threads. */
const NECK = 1.6;
const BODY = [0.4, 1.2];
/** Metres from a hunter's neck to both sides that are to be seen, too: else a pillar would cut it in half. Where no seat shows them, the neck is enough. */
const SHOULDERS = [0.5, 0];
/** Degrees from one place to the next round them, and between both as they are seen at best. */
const STEP = 15;
const APART = 32;
/** Metres to both sides of a hunter's neck that its body hides, a share of the way between both where that is less, and metres from a camera to a hunter at least. */
const BROAD = 0.9;
const CLOSE = 0.8;
const NEAREST = 2.3;
/** Metres above the floor at which one looks: what is said stands below who lies there. Over tables one looks higher. */
const AIMS = [0.85, 1.3];
/** Metres from a camera to who lies there, below which that one would be under the picture, or behind what is said. */
const LYING = 3.4;
/** What a metre less or more costs, in degrees, each that one is too close, and each that stands before them: within so many metres of where one looks. */
const NEARER = 8;
const BELOW = 60;
const BEFORE = 90;
const WIDE = 0.9;
/** Degrees from the middle of the picture at which it looks for what stands before them, and what a picture full of that costs. */
const ACROSS = [-47, -38, -29, -20, -11, 11, 20, 29, 38, 47];
const CLUTTER = 300;

/** Nothing hides the one from the other: no wall, and no furniture. */
const isFree = (from: Vector3, to: Vector3): boolean => freeShare(from, to.clone().sub(from)) === 1;

/** The same of what lies so far to both sides. */
const isFreeBeside = (from: Vector3, to: Vector3, metres: number): boolean => {
  const aside = to.clone().sub(from).cross(UP).setLength(metres);
  return isFree(from.clone().add(aside), to) && isFree(from.clone().sub(aside), to);
};

/** Share of the picture in which something stands nearer than they do. */
function clutterOf({ place, lookAt }: Seat, metres: number): number {
  const way = lookAt.clone().sub(place).setY(0).setLength(metres);
  const hidden = ACROSS.map((turn) => 1 - freeShare(place, way.clone().applyAxisAngle(UP, turn * RADIANS)));
  return hidden.reduce((sum, share) => sum + Math.sqrt(share), 0) / ACROSS.length;
}

/** The best first. */
const TRIES = AIMS.flatMap((aim) => SHOULDERS.flatMap((shoulders) => BODY.flatMap((height) => ABOVE.map((above) => ({ aim, shoulders, height, above })))));

/** Where a camera stands, and what it looks at. */
interface Seat {
  place: Vector3;
  lookAt: Vector3;
}

/** Where a camera sees hunter and victim side by side, with nothing before them, if possible none of the `others` either, and not from beyond a railing. All are places on the floor. */
export function sideSeat(hunter: Vector3, victim: Vector3, others: readonly Vector3[]): Seat | undefined {
  const middle = hunter.clone().lerp(victim, 0.5);
  const neck = hunter.clone().setY(hunter.y + NECK);
  const broad = Math.min(BROAD, hunter.distanceTo(victim) * CLOSE);
  const seats = AWAY.flatMap((away) =>
    Array.from({ length: 360 / STEP }, (_, i) => {
      const way = new Vector3(0, 0, -1).applyAxisAngle(UP, i * STEP * RADIANS);
      const place = middle.clone().addScaledVector(way, -away);
      const apart = way.copy(hunter).sub(place).angleTo(victim.clone().sub(place)) / RADIANS;
      const metres = place.distanceTo(hunter);
      const isWhole = metres > NEAREST && apart * RADIANS > Math.atan(broad / metres);
      const before = others.filter((other) => [hunter, victim].some((seen) => nearestOn(place, seen, other).distanceTo(other) < WIDE));
      const cost = Math.abs(apart - APART) + Math.abs(AWAY[0] - away) * NEARER + Math.max(0, LYING - place.distanceTo(victim)) * BELOW + before.length * BEFORE;
      return { place, isWhole, cost };
    }),
  );
  const whole = seats.filter(({ isWhole, place }) => isWhole && floorUnder(place) !== undefined).sort((a, b) => a.cost - b.cost);
  for (const { aim, shoulders, height, above } of TRIES) {
    const lookAt = middle.clone().setY(hunter.y + aim);
    const body = victim.clone().setY(victim.y + height);
    let best: Seat | undefined;
    let least = Infinity;
    for (const { place: { x, z }, cost } of whole) {
      if (cost >= least) break;
      const place = new Vector3(x, hunter.y + above, z);
      if (![body, lookAt].every((seen) => isFree(seen, place)) || !isFreeBeside(neck, place, shoulders)) continue;
      const all = cost + clutterOf({ place, lookAt }, place.distanceTo(lookAt)) * CLUTTER;
      if (all < least) [least, best] = [all, { place, lookAt }];
    }
    if (best) return best;
  }
  return undefined;
}
