import type { Vector3 } from "../../engine/space/Vector3.ts";
import { realWay } from "../../systems/memory/realWay.ts";
import { roughWay } from "../../systems/memory/roughWay.ts";

/**
 * Whether somebody who runs gets to a place before all hunters. `lead`: share of his way there, or of a hunter's distance if that is less, by
 * which the hunter's way has to be longer; below 0 it may be shorter, and by `slack` metres in any case.
 */
export function isFirstAt(place: Vector3, runner: Vector3, hunters: readonly Vector3[], lead: number, slack = 0): boolean {
  const metres = realWay(runner, place);
  return hunters.every((hunter) => {
    const least = metres - slack + lead * Math.min(metres, hunter.distanceTo(runner));
    return roughWay(hunter, place) > least || realWay(hunter, place) > least;
  });
}
