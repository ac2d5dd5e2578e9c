import type { Pose } from "./Pose.ts";

export interface ClipPlan {
  name: string;
  /** Milliseconds. */
  length: number;
  loop?: boolean;
  /** Keyframes a second, by default 16 to 24. */
  rate?: number;
  habit?: { clip: string; after: number };
  /** Clips that lead over to this one, by the name of the previous clip. */
  leadIn?: Readonly<Record<string, string>>;
  /** The pose at a time in seconds. */
  poseAt: (time: number) => Pose;
  events?: readonly { at: number; name: string }[];
  /** Further names of the clip. */
  alsoAs?: readonly string[];
}
