import type { ClipPlan } from "../motion/ClipPlan.ts";
import { interpolatePoses } from "../motion/interpolatePoses.ts";
import type { Pose, PoseChange } from "../motion/Pose.ts";

/** A clip that starts from a pose and returns to it. `length`: milliseconds; keys: seconds. */
export function gesture(
  name: string,
  length: number,
  from: Pose,
  keys: readonly (readonly [number, PoseChange])[],
  rest: Partial<ClipPlan> = {},
): ClipPlan {
  const parts = new Set(keys.flatMap(([, pose]) => Object.keys(pose))) as Set<keyof Pose>;
  const still = Object.fromEntries([...parts].map((part) => [part, from[part]])) as PoseChange;
  return { name, length, poseAt: interpolatePoses(from, [[0, still], ...keys, [length / 1000, still]]), ...rest };
}
