import type { Vector3 } from "../../engine/space/Vector3.ts";

/** Degrees by which a view that looks that way is turned. */
export const yawOf = ({ x, z }: Vector3): number => (Math.atan2(-x, -z) * 180) / Math.PI;
