import type { Vector3 } from "../../engine/space/Vector3.ts";

/** Metres that somebody goes at most between two looks, and how much nearer the one counts that somebody has been after. */
const SAME = 1.2;
const STAYS = 0.5;
/** By how much more who stands a radian beside the way counts as farther off. */
const AHEAD = 1.6;
/** The same of who is at hand, so many metres off: one can strike that one wherever it runs. */
const AT_HAND = { metres: 2.2, ahead: 0.5 } as const;
/** Metres a tick below which somebody goes nowhere. */
const RESTS = 0.01;

/** Those that are so many metres from a place, the nearest first; for who goes from there in some direction, those ahead count as nearer, and so does who was `first` a moment ago. */
export function nearestOf(places: readonly Vector3[], here: Vector3, metres: number, heading?: Vector3, first?: Vector3): readonly Vector3[] {
  const goes = heading && heading.length() > RESTS;
  const lengthTo = (place: Vector3): number => {
    const stays = first && place.distanceTo(first) < SAME ? STAYS : 1;
    const metres = place.distanceTo(here);
    const ahead = metres < AT_HAND.metres ? AT_HAND.ahead : AHEAD;
    return stays * metres * (goes ? 1 + ahead * place.clone().sub(here).angleTo(heading) : 1);
  };
  return places.filter((place) => place.distanceTo(here) < metres).sort((a, b) => lengthTo(a) - lengthTo(b));
}
