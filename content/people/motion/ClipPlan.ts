import type { Pose } from "./Pose.ts";

export interface ClipPlan {
  name: string;
  /** Milliseconds. */
  length: number;
  loop?: boolean;
  /** Poses a second that are kept; 16 to 24, unless something is faster. */
  rate?: number;
  habit?: { clip: string; after: number };
  /** By the clip before: one that leads over from it. */
  leadIn?: Readonly<Record<string, string>>;
  /** Seconds from the start. */
  poseAt: (time: number) => Pose;
  events?: readonly { at: number; name: string }[];
  /** Further names under which the same motion is found. */
  alsoAs?: readonly string[];
}
