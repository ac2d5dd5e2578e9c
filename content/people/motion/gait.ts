import type { Point } from "../../gltf/MeshBuilder.ts";
import { add } from "./add.ts";
import type { ClipPlan } from "./ClipPlan.ts";
import type { Pose } from "./Pose.ts";

export interface Gait {
  base: Pose;
  /** Speed at which the feet don't slide, in metres a second. */
  speed: number;
  /** Seconds for two steps. */
  period: number;
  /** Share of the period in which a foot is on the ground. */
  contact: number;
  /** Height of the swinging foot, in metres. */
  lift: number;
  /** Share of the stride in front of the hips. */
  reach?: number;
  /** Vertical movement of the hips in metres. Negative values are highest over the standing foot, as in walking. */
  bounce: number;
  /** Sideways movement of the hips, in metres. */
  sway?: number;
  /** Turn of the hips, in degrees. */
  hipTurn?: number;
  /** Turn of the chest, in degrees. */
  chestTurn?: number;
  /** Swing of the hands, in metres. */
  arms?: number;
  /** Distance by which the hand behind the body swings outwards, in metres. It makes the run visible from behind. */
  flare?: number;
  /** Angle of the heel when it pushes off, in degrees. */
  push?: number;
  /** Angle by which the back bends when a foot lands, in degrees. */
  give?: number;
  /** Angle by which the body leans over the standing foot, in degrees. */
  waddle?: number;
}

const wave = (phase: number): number => Math.cos(phase * Math.PI * 2);
const blend = (a: number, b: number, share: number): number => a + (b - a) * share * share * (3 - 2 * share);

/** Position of the ball of a foot and its pitch. It lands at `phase` 0. */
function foot(gait: Gait, phase: number): { z: number; y: number; pitch: number } {
  const { speed, period, contact, lift, reach = 0.5, push = 40 } = gait;
  const travel = speed * period * contact;
  const front = travel * reach;
  if (phase < contact) {
    const share = phase / contact;
    const pitch = share < 0.2 ? blend(-12, 0, share * 5) : share > 0.55 ? blend(0, push, (share - 0.55) / 0.45) : 0;
    return { z: front - travel * share, y: 0, pitch };
  }
  const share = (phase - contact) / (1 - contact);
  const slide = -speed * period * (1 - contact) * 0.6;
  const back = front - travel;
  const z =
    back * (1 + 2 * share) * (1 - share) ** 2 +
    front * share * share * (3 - 2 * share) +
    slide * share * (1 - share) ** 2 -
    slide * share * share * (1 - share);
  const pitch = share < 0.3 ? blend(push, push * 1.5, share / 0.3) : blend(push * 1.5, -12, (share - 0.3) / 0.7);
  return { z, y: lift * Math.sin(Math.PI * share ** 0.85) ** 1.3, pitch };
}

/** A cycle of two steps. The left foot lands at 0, the right one at half the period. */
export function gait(plan: Gait): (time: number) => Pose {
  const { base, period, bounce, sway = 0.015, hipTurn = 8, chestTurn = 10, arms = 0.2, flare = 0, waddle = 0 } = plan;
  return (time) => {
    const phase = (((time / period) % 1) + 1) % 1;
    const left = foot(plan, phase);
    const right = foot(plan, (phase + 0.5) % 1);
    const middle = plan.contact / 2;
    const step = wave(phase);
    // Twice in a cycle. `late`: delay after the feet, as a share of the period.
    const landing = (late: number) => wave((phase - middle - late) * 2);
    const { give = 0 } = plan;
    const rise = -wave((phase - middle) * 2) * bounce;
    const side = Math.sin((phase - middle + 0.25) * Math.PI * 2) * sway;
    // In front, a hand rises before the chest; behind, it stays low. Both drop when a foot lands.
    const swing = (to: Point, forward: number): Point =>
      add(to, Math.sign(to[0]) * (forward > 0 ? -forward * arms * 0.3 : -forward * flare), forward * arms * (forward > 0 ? 0.55 : 0.1) - landing(0.07) * give * 0.0035, forward * arms * (forward > 0 ? 0.9 : 1.15));
    const late = wave(phase - 0.05);
    const tip = Math.sin((phase - middle + 0.25) * Math.PI * 2) * waddle;
    return {
      ...base,
      hips: add(base.hips, side, rise, 0),
      hipsTurn: add(base.hipsTurn, -landing(0.06) * give * 0.4, -step * hipTurn, -Math.sin(phase * Math.PI * 2) * (hipTurn * 0.35 + give * 0.5)),
      spine: add(base.spine, landing(0.03) * give * 0.9, 0, Math.sin(phase * Math.PI * 2) * give * 0.8 - tip),
      chest: add(base.chest, landing(0.08) * give * 0.7, late * (hipTurn + chestTurn), Math.sin((phase - 0.04) * Math.PI * 2) * give * 0.6),
      shrug: base.shrug + landing(0.1) * give * 0.9,
      neck: add(base.neck, 0, -step * chestTurn * 0.5, 0),
      head: add(base.head, landing(0) * bounce * 60 - landing(0.1) * give * 1.3, -late * chestTurn * 0.5, tip * 0.6 - Math.sin((phase - 0.08) * Math.PI * 2) * give * 0.8),
      handL: swing(base.handL, -late),
      handR: swing(base.handR, late),
      footL: add(base.footL, 0, left.y, left.z),
      footR: add(base.footR, 0, right.y, right.z),
      footTurnL: add(base.footTurnL, left.pitch, 0, 0),
      footTurnR: add(base.footTurnR, right.pitch, 0, 0),
    };
  };
}

/** A clip of a gait, with an event for each footstep. */
export function gaitClip(name: string, plan: Gait, rest: Partial<ClipPlan> = {}): ClipPlan {
  const { period } = plan;
  return {
    name,
    length: Math.round(period * 1000),
    loop: true,
    poseAt: gait(plan),
    events: [
      { at: 0.02, name: "step" },
      { at: period / 2 + 0.02, name: "step" },
    ],
    ...rest,
  };
}
