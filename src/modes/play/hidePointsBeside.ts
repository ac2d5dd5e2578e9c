import type { HidePointObject } from "../../framework/match/HidePointObject.ts";
import type { Match } from "../../world/Match.ts";

/** Metres to a place to hide from which who fears a hunter wants to get in there. */
const SHELTER = 2.5;

/** Places to hide before which the player stands, free or not. */
export function hidePointsBeside({ hidePoints, roleEntity }: Match): HidePointObject[] {
  const here = roleEntity.transform.position;
  return hidePoints.filter(({ checkPos }) => checkPos.distanceTo(here) < SHELTER);
}
