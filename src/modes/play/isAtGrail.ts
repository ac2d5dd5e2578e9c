import type { Match } from "../../world/Match.ts";

/** Whether the player is at the grail. */
export function isAtGrail({ portal, roleEntity }: Match): boolean {
  return roleEntity.transform.position.distanceToSquared(portal.checkPos) <= portal.radiusSqua;
}
