import type { Vector3 } from "../../engine/space/Vector3.ts";
import { roughWay } from "./roughWay.ts";

/** The place nearest to who flees, on the side away from the hunter; if there is none, the nearest of all. */
export function awayFrom<Place extends { checkPos: Vector3 }>(hunter: Vector3, own: Vector3, places: readonly Place[]): Place | undefined {
  const towards = hunter.clone().sub(own).setY(0);
  const away = places.filter(({ checkPos }) => checkPos.clone().sub(own).setY(0).dot(towards) < 0);
  return [...(away.length ? away : places)].sort((a, b) => roughWay(own, a.checkPos) - roughWay(own, b.checkPos))[0];
}
