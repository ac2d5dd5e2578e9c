import type { Vector3 } from "three";
import type { Rig } from "../rig/Rig.ts";
import { skirtRotation } from "./skirtRotation.ts";
import type { SolvedPose } from "./solvePose.ts";

/** Speed at which raised cloth sinks, in degrees a second. */
const SINK_SPEED = { Front: 210, Back: 170 } as const;

/** Simulates a skirt that the legs raise at once, and that sinks slowly. `step`: seconds between frames. */
export function simulateSkirt(rig: Rig, frames: readonly SolvedPose[], step: number, loop: boolean): void {
  for (const half of ["Front", "Back"] as const) {
    const way = half === "Front" ? 1 : -1;
    const before: (number | undefined)[] = [];
    for (let round = loop ? 0 : 1; round < 2; round += 1) {
      for (const frame of frames) {
        let from: Vector3 | undefined;
        for (const part of [0, 1]) {
          const bone = rig.bone(`Skirt${half}${part}`);
          const place = frame.get(bone.name);
          if (!place?.swung) continue;
          const held = (before[part] ?? place.swung.angle * way) - SINK_SPEED[half] * (part ? 0.8 : 1) * step;
          const angle = Math.max(place.swung.angle * way, held) * way;
          before[part] = angle * way;
          const at = from ?? place.at;
          const turn = skirtRotation(place.swung.yaw, angle);
          from = bone.tip.clone().sub(bone.at).applyQuaternion(turn).add(at);
          if (round === 1) frame.set(bone.name, { ...place, at, turn });
        }
      }
    }
  }
}
