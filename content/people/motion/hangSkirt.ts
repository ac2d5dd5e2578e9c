import { MathUtils, Quaternion, Vector3 } from "three";
import type { Rig } from "../rig/Rig.ts";
import type { SolvedPose } from "./solvePose.ts";

const { clamp, degToRad } = MathUtils;
const LEGS = ["L", "R"] as const;
/** How far each half of a skirt swings out, degrees; ahead is positive. */
const WIDEST = { Front: [-95, 78], Back: [-95, 40] } as const;

/** Degrees by which a line that leads down leans forwards. */
const lean = (from: Vector3, to: Vector3): number => Math.atan2(to.z - from.z, from.y - to.y) * MathUtils.RAD2DEG;

const skirtTurn = (yaw: Quaternion, angle: number): Quaternion =>
  yaw.clone().multiply(new Quaternion().setFromAxisAngle(new Vector3(1, 0, 0), -degToRad(angle)));

/** Degrees a second that cloth sinks back; legs throw it up as fast as they go. */
const SINKING = { Front: 210, Back: 170 } as const;

/** Cloth is thrown up by the legs and sinks back in its own time. `step`: seconds between frames. */
export function billowSkirt(rig: Rig, frames: readonly SolvedPose[], step: number, loop: boolean): void {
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
          const held = (before[part] ?? place.swung.angle * way) - SINKING[half] * (part ? 0.8 : 1) * step;
          const angle = Math.max(place.swung.angle * way, held) * way;
          before[part] = angle * way;
          const at = from ?? place.at;
          const turn = skirtTurn(place.swung.yaw, angle);
          from = bone.tip.clone().sub(bone.at).applyQuaternion(turn).add(at);
          if (round === 1) frame.set(bone.name, { ...place, at, turn });
        }
      }
    }
  }
}

/**
 * Before the legs a skirt follows the one that is farther ahead, behind them the other: so it opens like a bell, and no
 * knee comes through. Its upper half goes along with the thighs, the lower one with the feet.
 */
export function hangSkirt(rig: Rig, places: SolvedPose): void {
  const place = (name: string): Vector3 => places.get(name)?.at ?? new Vector3();
  const pelvis = places.get("Bip001 Pelvis");
  if (!pelvis) return;
  // Only where the hips look to: a skirt hangs, however far they lean.
  const ahead = new Vector3(0, 0, 1).applyQuaternion(pelvis.turn);
  const turned = Math.abs(ahead.y) < 0.8 ? Math.atan2(ahead.x, ahead.z) : 0;
  const yaw = new Quaternion().setFromAxisAngle(new Vector3(0, 1, 0), turned);
  for (const [half, farthest] of [
    ["Front", Math.max],
    ["Back", Math.min],
  ] as const) {
    const [least, most] = WIDEST[half];
    let from: Vector3 | undefined;
    for (const [part, joint] of ["Calf", "Foot"].entries()) {
      const bone = rig.bone(`Skirt${half}${part}`);
      from ??= bone.at.clone().sub(rig.bone("Bip001 Pelvis").at).applyQuaternion(pelvis.turn).add(pelvis.at);
      const start = from;
      const angles = LEGS.map((side) => lean(part === 0 ? place(`Bip001 ${side} Thigh`) : new Vector3(0, start.y, start.z - bone.at.z), place(`Bip001 ${side} ${joint}`)));
      const angle = clamp(farthest(...angles), least, most);
      const turn = skirtTurn(yaw, angle);
      places.set(bone.name, { at: start, turn, swung: { angle, yaw } });
      from = bone.tip.clone().sub(bone.at).applyQuaternion(turn).add(start);
    }
  }
}
