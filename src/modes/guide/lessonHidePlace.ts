import type { Vector3 } from "../../engine/space/Vector3.ts";
import { roughWay } from "../../systems/memory/roughWay.ts";
import type { Match } from "../../world/Match.ts";

/** Where the newcomer learns to hide: at hand, so that no light leads past a wardrobe. */
export function lessonHidePlace({ hidePoints, roleEntity }: Match): Vector3 {
  const { position } = roleEntity.transform;
  const metres = (place: Vector3) => roughWay(position, place);
  return hidePoints.map(({ checkPos }) => checkPos).reduce((best, place) => (metres(place) < metres(best) ? place : best));
}
