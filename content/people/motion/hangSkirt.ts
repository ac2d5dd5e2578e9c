import { MathUtils, Quaternion, Vector3 } from "three";
import type { Rig } from "../rig/Rig.ts";
import { skirtTurn } from "./skirtTurn.ts";
import type { SolvedPose } from "./solvePose.ts";

const { clamp, lerp, smoothstep } = MathUtils;
const LEGS = ["L", "R"] as const;
/** How far each half of a skirt swings out, degrees; ahead is positive. */
const WIDEST = { Front: [-95, 78], Back: [-95, 40] } as const;

/** Metres over the legs of who lies face down at which the cloth comes to rest. */
const SUNK = 0.02;

/** Degrees by which a line that leads down leans forwards. */
const lean = (from: Vector3, to: Vector3): number => Math.atan2(to.z - from.z, from.y - to.y) * MathUtils.RAD2DEG;

/**
 * Before the legs a skirt follows the one that is farther ahead, behind them the other: so it opens like a bell, and no
 * knee comes through. Its upper half goes along with the thighs, the lower one with the feet. On who lies there it sinks down flat.
 */
export function hangSkirt(rig: Rig, places: SolvedPose): void {
  const place = (name: string): Vector3 => places.get(name)?.at ?? new Vector3();
  const pelvis = places.get("Bip001 Pelvis");
  if (!pelvis) return;
  // Only where the hips look to: a skirt hangs, however far they lean.
  const ahead = new Vector3(0, 0, 1).applyQuaternion(pelvis.turn);
  const turned = Math.abs(ahead.y) < 0.8 ? Math.atan2(ahead.x, ahead.z) : 0;
  const lies = smoothstep(-ahead.y, 0.6, 0.95);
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
      const rest = LEGS.map((side) => place(`Bip001 ${side} ${joint}`)).reduce((sum, at) => sum.addScaledVector(at, 1 / LEGS.length), new Vector3(0, SUNK, 0));
      const angle = lerp(clamp(farthest(...angles), least, most), lean(start, rest), lies);
      const turn = skirtTurn(yaw, angle);
      places.set(bone.name, { at: start, turn, swung: { angle, yaw } });
      from = bone.tip.clone().sub(bone.at).applyQuaternion(turn).add(start);
    }
  }
}
