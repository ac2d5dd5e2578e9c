import type { Body } from "./body/Body.ts";
import type { ClipPlan } from "./motion/ClipPlan.ts";
import type { Gait } from "./motion/gait.ts";
import type { PoseChange } from "./motion/Pose.ts";
import type { Build } from "./rig/makeRig.ts";
import type { Aura } from "./writeModel.ts";

/** One character as its designer sees it. */
export interface Figure {
  id: number;
  kind: "hider" | "monster";
  /** Size against the shared skeleton. */
  size: number;
  /** Lengths that differ from the shared skeleton; never those of the legs. */
  build?: Partial<Omit<Build, "hip" | "thigh" | "calf" | "hipWidth" | "foot">>;
  /** What is special about its usual way of moving. */
  gait?: Partial<Omit<Gait, "base" | "speed" | "contact">>;
  /** What is special about how it stands. */
  stance?: PoseChange;
  /** What it does now and then while it stands about: seconds up to 2.6, and changes to its stance. */
  habit?: readonly (readonly [time: number, pose: PoseChange])[];
  /** What it does with arms and back while it runs, if that is something else. */
  running?: PoseChange;
  shape: (body: Body) => void;
  aura?: Aura;
  /** Clips that only this character has. */
  clips?: readonly ClipPlan[];
}
