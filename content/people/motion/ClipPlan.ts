import type { Pose } from "./Pose.ts";

export interface ClipPlan {
  name: string;
  /** Milliseconds. */
  length: number;
  loop?: boolean;
  habit?: { clip: string; after: number };
  /** Seconds from the start. */
  poseAt: (time: number) => Pose;
  events?: readonly { at: number; name: string }[];
  /** Further names under which the same motion is found. */
  alsoAs?: readonly string[];
}
