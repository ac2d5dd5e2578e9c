import type { Vector3 } from "../../engine/space/Vector3.ts";

/** Metres that somebody goes at most between two looks, and how much nearer the one counts that somebody has been after. */
const SAME = 1.2;
const STAYS = 0.6;
/** By how much more who stands a radian beside the way counts as farther off. */
const AHEAD = 1.6;
/** Metres a tick below which somebody goes nowhere. */
const RESTS = 0.01;

/** Those that are so many metres from a place, the nearest first; for who goes from there in some direction, those ahead count as nearer, and so does who was `first` a moment ago. */
export function nearestOf(places: readonly Vector3[], here: Vector3, metres: number, heading?: Vector3, first?: Vector3): readonly Vector3[] {
  const goes = heading && heading.length() > RESTS;
  const lengthTo = (place: Vector3): number => {
    const stays = first && place.distanceTo(first) < SAME ? STAYS : 1;
    return stays * place.distanceTo(here) * (goes ? 1 + AHEAD * place.clone().sub(here).angleTo(heading) : 1);
  };
  return places.filter((place) => place.distanceTo(here) < metres).sort((a, b) => lengthTo(a) - lengthTo(b));
}
