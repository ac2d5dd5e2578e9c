import type { Match } from "../../world/Match.ts";

/** The player's character stands where the grail answers it. */
export function isAtGrail({ portal, roleEntity }: Match): boolean {
  return roleEntity.transform.position.distanceToSquared(portal.checkPos) <= portal.radiusSqua;
}
