import { add } from "./add.ts";
import type { ClipPlan } from "./ClipPlan.ts";
import type { Pose } from "./Pose.ts";

export interface Idle {
  base: Pose;
  /** Duration of the loop, in seconds. */
  period: number;
  /** Number of breaths in the loop. */
  breaths: number;
  /** Angle by which a breath raises the chest, in degrees. */
  heave: number;
  /** Angle by which the head turns to each side, in degrees. */
  look: number;
  /** Sideways movement of the hips, in metres. */
  sway: number;
}

/** A standing clip: breathes, shifts its weight and looks round. */
export function idle(name: string, plan: Idle): ClipPlan {
  const { base, period, breaths, heave, look, sway } = plan;
  return {
    name,
    length: Math.round(period * 1000),
    loop: true,
    poseAt: (time) => {
      const turn = (time / period) * Math.PI * 2;
      const breath = (1 - Math.cos(turn * breaths)) / 2;
      const side = Math.cos(turn);
      return {
        ...base,
        hips: add(base.hips, side * sway, -breath * heave * 0.002 - Math.abs(side) * sway * 0.2, 0),
        spine: add(base.spine, 0, side * look * 0.2, 0),
        chest: add(base.chest, breath * heave, -side * look * 0.2, 0),
        shrug: base.shrug + breath * heave,
        neck: add(base.neck, 0, side * look * 0.4, 0),
        head: add(base.head, -breath * heave * 0.7, side * look, side * look * 0.4),
        jaw: base.jaw + (base.jaw > 0 ? breath * 7 : 0),
        handL: add(base.handL, breath * 0.008, breath * 0.01, side * sway * 0.5),
        handR: add(base.handR, -breath * 0.008, breath * 0.01, -side * sway * 0.5),
      };
    },
  };
}
