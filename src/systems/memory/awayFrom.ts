import type { Vector3 } from "../../engine/space/Vector3.ts";
import { clearanceBetween } from "./clearance.ts";
import { roughWay } from "./roughWay.ts";

/** Additional cost of places on the hunter's side, in metres. It is longer than any way. */
const HUNTER_SIDE_COST = 1000;
/** Number of places whose ways are searched, since a search is slow. */
const MAX_SEARCHES = 5;

/**
 * The nearest place whose way avoids all hunters, preferably on the side away from the first one. If there is none,
 * `isSafe` is false, and the way keeps the largest distance to them.
 */
export function awayFrom<Place extends { checkPos: Vector3 }>(
  hunters: readonly Vector3[],
  own: Vector3,
  places: readonly Place[],
): { place: Place | undefined; isSafe: boolean } {
  const towards = hunters[0].clone().sub(own).setY(0);
  const isBehind = ({ checkPos }: Place) => checkPos.clone().sub(own).setY(0).dot(towards) >= 0;
  const cost = (place: Place) => roughWay(own, place.checkPos) + (isBehind(place) ? HUNTER_SIDE_COST : 0);
  const nearest = [...places].sort((a, b) => cost(a) - cost(b)).slice(0, MAX_SEARCHES);
  let best: Place | undefined;
  let most = -Infinity;
  for (const place of nearest) {
    const room = clearanceBetween(own, place.checkPos, hunters);
    if (room >= 0) return { place, isSafe: true };
    if (room > most) [best, most] = [place, room];
  }
  return { place: best, isSafe: false };
}
