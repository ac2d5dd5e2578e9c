import { MathUtils, Quaternion, Vector3 } from "three";
import type { Rig } from "../rig/Rig.ts";
import { skirtRotation } from "./skirtRotation.ts";
import type { SolvedPose } from "./solvePose.ts";

const { clamp, lerp, smoothstep } = MathUtils;
const LEG_SIDES = ["L", "R"] as const;
/** Limits for the angles of a skirt's halves, in degrees; ahead is positive. */
const ANGLE_LIMITS = { Front: [-95, 78], Back: [-95, 40] } as const;

/** Height of the cloth over the legs of a character that lies face down, in metres. */
const CLOTH_HEIGHT = 0.02;

/** Angle by which a line that leads down leans forwards, in degrees. */
const lean = (from: Vector3, to: Vector3): number => Math.atan2(to.z - from.z, from.y - to.y) * MathUtils.RAD2DEG;

/**
 * Puts the bones of a skirt in place. Its front follows the leg that is farther ahead, its back the other one, so that
 * no knee pierces it. Its upper half follows the thighs, the lower one the feet. On a character that lies on the floor
 * it sinks down.
 */
export function placeSkirt(rig: Rig, places: SolvedPose): void {
  const place = (name: string): Vector3 => places.get(name)?.at ?? new Vector3();
  const pelvis = places.get("Bip001 Pelvis");
  if (!pelvis) return;
  // Only the yaw of the hips: a skirt hangs straight however far they lean.
  const ahead = new Vector3(0, 0, 1).applyQuaternion(pelvis.turn);
  const turned = Math.abs(ahead.y) < 0.8 ? Math.atan2(ahead.x, ahead.z) : 0;
  const lies = smoothstep(-ahead.y, 0.6, 0.95);
  const yaw = new Quaternion().setFromAxisAngle(new Vector3(0, 1, 0), turned);
  for (const [half, farthest] of [
    ["Front", Math.max],
    ["Back", Math.min],
  ] as const) {
    const [least, most] = ANGLE_LIMITS[half];
    let from: Vector3 | undefined;
    for (const [part, joint] of ["Calf", "Foot"].entries()) {
      const bone = rig.bone(`Skirt${half}${part}`);
      from ??= bone.at.clone().sub(rig.bone("Bip001 Pelvis").at).applyQuaternion(pelvis.turn).add(pelvis.at);
      const start = from;
      const angles = LEG_SIDES.map((side) => lean(part === 0 ? place(`Bip001 ${side} Thigh`) : new Vector3(0, start.y, start.z - bone.at.z), place(`Bip001 ${side} ${joint}`)));
      const rest = LEG_SIDES.map((side) => place(`Bip001 ${side} ${joint}`)).reduce((sum, at) => sum.addScaledVector(at, 1 / LEG_SIDES.length), new Vector3(0, CLOTH_HEIGHT, 0));
      const angle = lerp(clamp(farthest(...angles), least, most), lean(start, rest), lies);
      const turn = skirtRotation(yaw, angle);
      places.set(bone.name, { at: start, turn, swung: { angle, yaw } });
      from = bone.tip.clone().sub(bone.at).applyQuaternion(turn).add(start);
    }
  }
}
