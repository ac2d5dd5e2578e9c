import { chance } from "../../core/common/chance.ts";
import { thresholdsOf } from "../../core/common/thresholdsOf.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import { roughWay } from "./roughWay.ts";

/** Metres by which a way hardly counts as longer. */
const NEARBY = 8;

/** One of several places at random, but the nearer the likelier. */
export function somewhereNear<Place extends { checkPos: Vector3 }>(own: Vector3, places: readonly Place[]): Place | undefined {
  const thresholds = thresholdsOf(places.map(({ checkPos }) => (NEARBY + roughWay(own, checkPos)) ** -2));
  return places.length ? places[chance.weightedPicks(thresholds, 1)[0]] : undefined;
}
