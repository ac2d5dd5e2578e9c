import { MathUtils, Vector3 } from "three";
import type { Area } from "./Plan.ts";

/**
 * Distance from the middle of a wall at which light is sampled, in metres. Floors reach the middle of the walls, where
 * rays would leave on the other side.
 */
const WALL_DISTANCE = 0.36;

/**
 * Position at which the light of a vertex is sampled. Faces that look out of the room, such as the far side of a door,
 * keep their position.
 */
export function insideRoom(position: Vector3, normal: Vector3, area: Area | undefined): Vector3 {
  if (!area) return position;
  const { x, y, z } = position;
  const [x0, z0, x1, z1] = area;
  const within = (value: number, out: number, low: number, high: number): number => {
    if ((value < low + WALL_DISTANCE && out < -0.5) || (value > high - WALL_DISTANCE && out > 0.5)) return value;
    return MathUtils.clamp(value, low + WALL_DISTANCE, high - WALL_DISTANCE);
  };
  return new Vector3(within(x, normal.x, x0, x1), y, within(z, normal.z, z0, z1));
}
