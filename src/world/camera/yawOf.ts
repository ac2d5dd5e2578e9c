import type { Vector3 } from "../../engine/space/Vector3.ts";

/** Yaw of a view that looks in a direction, in degrees. */
export const yawOf = ({ x, z }: Vector3): number => (Math.atan2(-x, -z) * 180) / Math.PI;
