import type { Match } from "../../world/Match.ts";

/** The player's character stands where the grail answers it. */
export function isAtGrail({ portal, roleEntity }: Match): boolean {
  const { checkPos, radiusSqua } = portal!;
  const place = roleEntity!.transform.position;
  return place.distanceToSquared(checkPos) <= radiusSqua && (place.y - checkPos.y) ** 2 < radiusSqua;
}
