import { MathUtils, Vector3 } from "three";
import type { Area } from "./Plan.ts";

/** Floors reach the middle of the walls, where rays would leave on the other side: light is taken this far inside. */
const INSIDE = 0.36;

/** Where the light of a point in a room is taken. What looks out of the room, such as a door's far side, keeps its place. */
export function insideRoom(position: Vector3, normal: Vector3, area: Area | undefined): Vector3 {
  if (!area) return position;
  const { x, y, z } = position;
  const [x0, z0, x1, z1] = area;
  const within = (value: number, out: number, low: number, high: number): number => {
    if ((value < low + INSIDE && out < -0.5) || (value > high - INSIDE && out > 0.5)) return value;
    return MathUtils.clamp(value, low + INSIDE, high - INSIDE);
  };
  return new Vector3(within(x, normal.x, x0, x1), y, within(z, normal.z, z0, z1));
}
