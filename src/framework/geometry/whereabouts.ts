import type { Vector3 } from "../../engine/space/Vector3.ts";
import type { GameEntity } from "../entity/GameEntity.ts";
import { isSameFloor } from "./isSameFloor.ts";

/** Metres to what lies in the next rooms. */
const NEAR = 20;

/** Where something is, in words for the player. */
export function whereabouts({ transform }: GameEntity, place: Vector3): string {
  const here = transform.position;
  if (!isSameFloor(here.y, place.y)) return here.y < place.y ? "楼上" : "楼下";
  return here.distanceTo(place) < NEAR ? "附近" : "远处";
}
