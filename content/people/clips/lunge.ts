import type { Point } from "../../gltf/MeshBuilder.ts";
import type { ClipPlan } from "../motion/ClipPlan.ts";
import type { Pose } from "../motion/Pose.ts";

/**
 * A period in which a foot is on the ground, in seconds, and its distance ahead of the hips in the middle of that
 * period, in metres.
 */
type Footing = readonly [from: number, to: number, ahead: number];

/** Steps of the left foot: two quick steps and a third into the blow. A hunter that misses needs two more to stop. */
const LEFT_STEPS: readonly Footing[] = [[0, 0.16, 0], [0.55, 0.84, 0.24], [1.08, Infinity, 0]];
/** Steps of the right foot. */
const RIGHT_STEPS: readonly Footing[] = [[0, 0.03, 0], [0.22, 0.44, 0], [0.62, 0.68, -0.26], [0.9, Infinity, 0]];
/** Height at which a foot begins to count as kicking, and at which it fully does, in metres. */
const KICK_HEIGHTS = [0.2, 0.5] as const;
/** Height to which a step lifts the foot, in metres. */
const STEP_HEIGHT = 0.16;
/** Angle to which a step lifts the heel, in degrees. */
const HEEL_ANGLE = 60;

const smooth = (share: number): number => share * share * (3 - 2 * share);

/**
 * A blow on the run: the clip of a standing blow with steps whose feet don't slide. `speed`: metres of the shared
 * skeleton a second; `end`: second at which the run ends.
 */
export function lunge(blow: ClipPlan, speed: number, end: number): ClipPlan {
  const rest = blow.poseAt(0);
  const way = (time: number): number => speed * Math.min(time, end);

  function foot(footings: readonly Footing[], start: number, time: number): { y: number; z: number; pitch: number } {
    const ground = ([from, to, ahead]: Footing): number => (from === 0 ? start : to === Infinity ? start + way(end) : way((from + to) / 2) + ahead);
    const next = footings.findIndex(([from]) => from > time);
    const last = footings[next < 0 ? footings.length - 1 : next - 1];
    if (next < 0 || time <= last[1]) return { y: 0, z: ground(last) - way(time), pitch: 0 };
    const share = (time - last[1]) / (footings[next][0] - last[1]);
    const z = ground(last) + (ground(footings[next]) - ground(last)) * smooth(share) - way(time);
    return { y: STEP_HEIGHT * Math.sin(Math.PI * share), z, pitch: HEEL_ANGLE * Math.sin(Math.PI * share) * (1 - share) };
  }

  /** Position and angle of a stepping foot. A kicking foot keeps those of the blow. */
  function step(footings: readonly Footing[], start: number, own: Point, turn: Point, time: number): { at: Point; turn: Point } {
    const { y, z, pitch } = foot(footings, start, time);
    const kicks = Math.min(1, Math.max(0, (own[1] - KICK_HEIGHTS[0]) / (KICK_HEIGHTS[1] - KICK_HEIGHTS[0])));
    const mix = (stepping: number, striking: number): number => stepping + (striking - stepping) * kicks;
    return { at: [own[0], mix(y, own[1]), mix(z, own[2])], turn: [mix(pitch, turn[0]), turn[1], 0] };
  }

  return {
    ...blow,
    name: "lunge",
    events: [...LEFT_STEPS, ...RIGHT_STEPS].flatMap(([from]) => (from ? [{ at: from, name: "step" }] : [])).toSorted((a, b) => a.at - b.at),
    poseAt(time): Pose {
      const pose = blow.poseAt(time);
      const left = step(LEFT_STEPS, rest.footL[2], pose.footL, pose.footTurnL, time);
      const right = step(RIGHT_STEPS, rest.footR[2], pose.footR, pose.footTurnR, time);
      return { ...pose, footL: left.at, footTurnL: left.turn, footR: right.at, footTurnR: right.turn };
    },
  };
}
