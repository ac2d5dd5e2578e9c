import type { Vector3 } from "../../engine/space/Vector3.ts";
import { leadsPast } from "./leadsPast.ts";
import { roughWay } from "./roughWay.ts";

/** More metres than any way has: places behind the hunter come last. */
const BEHIND = 1000;

/** Ways that are thought of: finding one takes a phone a millisecond. */
const CHOICE = 5;

/** The place nearest to who flees, if possible on the side away from the first hunter, whose way leads past none of them. */
export function awayFrom<Place extends { checkPos: Vector3 }>(
  hunters: readonly Vector3[],
  own: Vector3,
  places: readonly Place[],
): Place | undefined {
  const towards = hunters[0].clone().sub(own).setY(0);
  const isBehind = ({ checkPos }: Place) => checkPos.clone().sub(own).setY(0).dot(towards) >= 0;
  const cost = (place: Place) => roughWay(own, place.checkPos) + (isBehind(place) ? BEHIND : 0);
  const nearest = [...places].sort((a, b) => cost(a) - cost(b)).slice(0, CHOICE);
  return nearest.find(({ checkPos }) => !leadsPast(hunters, own, checkPos));
}
