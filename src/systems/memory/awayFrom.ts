import type { Vector3 } from "../../engine/space/Vector3.ts";
import { clearanceBetween } from "./clearance.ts";
import { roughWay } from "./roughWay.ts";

/** More metres than any way has: places behind the hunter come last. */
const BEHIND = 1000;
/** Ways that are thought of: finding one takes a phone a millisecond. */
const CHOICE = 5;

/**
 * The place nearest to who flees, if possible on the side away from the first hunter, whose way leads past none of them.
 * Without one `isSafe` is false, and it is the place whose way keeps clearest of them.
 */
export function awayFrom<Place extends { checkPos: Vector3 }>(
  hunters: readonly Vector3[],
  own: Vector3,
  places: readonly Place[],
): { place: Place | undefined; isSafe: boolean } {
  const towards = hunters[0].clone().sub(own).setY(0);
  const isBehind = ({ checkPos }: Place) => checkPos.clone().sub(own).setY(0).dot(towards) >= 0;
  const cost = (place: Place) => roughWay(own, place.checkPos) + (isBehind(place) ? BEHIND : 0);
  const nearest = [...places].sort((a, b) => cost(a) - cost(b)).slice(0, CHOICE);
  let best: Place | undefined;
  let most = -Infinity;
  for (const place of nearest) {
    const room = clearanceBetween(own, place.checkPos, hunters);
    if (room >= 0) return { place, isSafe: true };
    if (room > most) [best, most] = [place, room];
  }
  return { place: best, isSafe: false };
}
