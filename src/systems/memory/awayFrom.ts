import type { Vector3 } from "../../engine/space/Vector3.ts";

/** Metres on the stairs for each metre up or down. */
const STAIRS = 3;

/** The place nearest to who flees, on the side away from the hunter; if there is none, the nearest of all. */
export function awayFrom<Place extends { checkPos: Vector3 }>(hunter: Vector3, own: Vector3, places: readonly Place[]): Place | undefined {
  const towards = hunter.clone().sub(own).setY(0);
  const away = places.filter(({ checkPos }) => checkPos.clone().sub(own).setY(0).dot(towards) < 0);
  const distance = ({ checkPos: { x, y, z } }: Place) => Math.hypot(x - own.x, z - own.z) + STAIRS * Math.abs(y - own.y);
  return (away.length ? away : places).toSorted((a, b) => distance(a) - distance(b))[0];
}
