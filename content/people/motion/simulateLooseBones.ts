import { Quaternion, Vector3 } from "three";
import type { Bone, Rig } from "../rig/Rig.ts";
import type { SolvedPose } from "./solvePose.ts";

/** Bones that follow the body by a spring simulation. */
const LOOSE_BONES = [
  ["Hair0", "Hair1"],
  ["Tail0", "Tail1"],
];
/** Spring constant towards the rest direction, per second squared. */
const STIFFNESS = 90;
/** Damping per second. */
const DAMPING = 9;
/** Simulation steps for each frame. */
const STEP_COUNT = 4;
/** Largest angle to the parent bone, in radians. */
const MAX_ANGLE = 0.9;

/** Simulates hair, hoods and tails through the frames of a clip. `step`: seconds between frames. */
export function simulateLooseBones(rig: Rig, frames: readonly SolvedPose[], step: number, loop: boolean): void {
  for (const chain of LOOSE_BONES) {
    for (const name of chain) simulateBone(rig.bone(name), frames, step, loop);
  }
}

function simulateBone(bone: Bone, frames: readonly SolvedPose[], step: number, loop: boolean): void {
  const rest = bone.tip.clone().sub(bone.at);
  const length = rest.length();
  const parent = bone.parent;
  if (!parent) return;
  let tip: Vector3 | undefined;
  const speed = new Vector3();
  const before = new Vector3();
  // Loops are simulated three times, so that the end matches the start.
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
      for (let part = 1; part <= STEP_COUNT; part += 1) {
        const time = step / STEP_COUNT;
        const anchor = start.clone().lerp(at, part / STEP_COUNT);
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
      if (angle > MAX_ANGLE) lean.slerp(new Quaternion(), 1 - MAX_ANGLE / angle);
      own.at.copy(at);
      own.turn.copy(lean).multiply(holder.turn);
    });
  }
}
