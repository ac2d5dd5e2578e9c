import type { Body } from "./body/Body.ts";
import type { ClipPlan } from "./motion/ClipPlan.ts";
import type { Gait } from "./motion/gait.ts";
import type { PoseChange } from "./motion/Pose.ts";
import type { Build } from "./rig/makeRig.ts";
import type { Aura } from "./writeModel.ts";

/** Settings of one character. */
export interface Figure {
  id: number;
  kind: "hider" | "monster";
  /** Scale of the shared skeleton. */
  size: number;
  /** Changes to the proportions of the shared skeleton, except for the legs. */
  build?: Partial<Omit<Build, "hip" | "thigh" | "calf" | "hipWidth" | "foot">>;
  /** Changes to the walking or running cycle. */
  gait?: Partial<Omit<Gait, "base" | "speed" | "contact">>;
  /** Changes to the standing pose. */
  stance?: PoseChange;
  /** A fidget of the standing character: changes to its stance by time, within 2.6 seconds. */
  habit?: readonly (readonly [time: number, pose: PoseChange])[];
  /** Changes to the pose of arms and back while running. */
  running?: PoseChange;
  shape: (body: Body) => void;
  aura?: Aura;
  /** Clips of this character alone. */
  clips?: readonly ClipPlan[];
}
