import { Quaternion, Vector3 } from "three";
import type { Bone, Rig } from "../rig/Rig.ts";
import type { SolvedPose } from "./solvePose.ts";

/** Chains that no pose moves: they follow the body late and swing out. */
const LOOSE = [
  ["Hair0", "Hair1"],
  ["Tail0", "Tail1"],
];
/** Pull back to the resting direction, and what is lost of the speed, each second. */
const STIFFNESS = 90;
const DAMPING = 9;
const STEPS = 4;
/** Farthest lean from the parent, radians. */
const WIDEST = 0.9;

/** Lets hair, hoods and tails swing through the frames of one clip. `step`: seconds between frames. */
export function swingLoose(rig: Rig, frames: readonly SolvedPose[], step: number, loop: boolean): void {
  for (const chain of LOOSE) {
    for (const name of chain) swingBone(rig.bone(name), frames, step, loop);
  }
}

function swingBone(bone: Bone, frames: readonly SolvedPose[], step: number, loop: boolean): void {
  const rest = bone.tip.clone().sub(bone.at);
  const length = rest.length();
  const parent = bone.parent;
  if (!parent) return;
  let tip: Vector3 | undefined;
  const speed = new Vector3();
  const before = new Vector3();
  // A loop is run through three times, so that its end fits its start.
  for (let round = loop ? 0 : 2; round < 3; round += 1) {
    frames.forEach((frame, i) => {
      const holder = frame.get(parent.name);
      const own = frame.get(bone.name);
      if (!holder || !own) return;
      const at = bone.at.clone().sub(parent.at).applyQuaternion(holder.turn).add(holder.at);
      const home = rest.clone().applyQuaternion(holder.turn).add(at);
      // Cloth and hair hang down more than the body leans.
      home.lerp(at.clone().add(new Vector3(0, -length, 0)), 0.35);
      if (!tip || (i === 0 && loop)) {
        tip ??= home.clone();
        if (i === 0) before.copy(at);
      }
      const start = before.clone();
      for (let part = 1; part <= STEPS; part += 1) {
        const time = step / STEPS;
        const anchor = start.clone().lerp(at, part / STEPS);
        speed.addScaledVector(home.clone().sub(tip), STIFFNESS * time).multiplyScalar(Math.exp(-DAMPING * time));
        tip.addScaledVector(speed, time);
        const line = tip.clone().sub(anchor).setLength(length);
        tip.copy(anchor).add(line);
      }
      before.copy(at);
      const lean = new Quaternion().setFromUnitVectors(
        rest.clone().applyQuaternion(holder.turn).normalize(),
        tip.clone().sub(at).normalize(),
      );
      const angle = new Quaternion().angleTo(lean);
      if (angle > WIDEST) lean.slerp(new Quaternion(), 1 - WIDEST / angle);
      own.at.copy(at);
      own.turn.copy(lean).multiply(holder.turn);
    });
  }
}
