import type { Point } from "../../gltf/MeshBuilder.ts";
import type { ClipPlan } from "../motion/ClipPlan.ts";
import type { Pose } from "../motion/Pose.ts";

/** When a foot is down, in seconds, and metres ahead of the hips in the middle of that time. */
type Footing = readonly [from: number, to: number, ahead: number];

/** Two quick steps, and a third into the blow; who hits nobody needs two more to stand. */
const LEFT: readonly Footing[] = [[0, 0.16, 0], [0.55, 0.84, 0.24], [1.08, Infinity, 0]];
const RIGHT: readonly Footing[] = [[0, 0.03, 0], [0.22, 0.44, 0], [0.62, 0.68, -0.26], [0.9, Infinity, 0]];
/** Metres above the floor from which on a foot is what strikes, and wholly so. */
const KICK = [0.2, 0.5] as const;
/** Metres that a foot is lifted, and degrees of its heel. */
const LIFT = 0.16;
const HEEL = 60;

const smooth = (share: number): number => share * share * (3 - 2 * share);

/** The same blow by who leaps at its prey meanwhile: its feet stay where they are put. `speed` is in metres of the shared skeleton a second, until `end` (seconds). */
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
    return { y: LIFT * Math.sin(Math.PI * share), z, pitch: HEEL * Math.sin(Math.PI * share) * (1 - share) };
  }

  /** Where a foot is that steps, unless it strikes. */
  function step(footings: readonly Footing[], start: number, own: Point, turn: Point, time: number): { at: Point; turn: Point } {
    const { y, z, pitch } = foot(footings, start, time);
    const kicks = Math.min(1, Math.max(0, (own[1] - KICK[0]) / (KICK[1] - KICK[0])));
    const mix = (stepping: number, striking: number): number => stepping + (striking - stepping) * kicks;
    return { at: [own[0], mix(y, own[1]), mix(z, own[2])], turn: [mix(pitch, turn[0]), turn[1], 0] };
  }

  return {
    ...blow,
    name: "lunge",
    events: [...LEFT, ...RIGHT].flatMap(([from]) => (from ? [{ at: from, name: "step" }] : [])).toSorted((a, b) => a.at - b.at),
    poseAt(time): Pose {
      const pose = blow.poseAt(time);
      const left = step(LEFT, rest.footL[2], pose.footL, pose.footTurnL, time);
      const right = step(RIGHT, rest.footR[2], pose.footR, pose.footTurnR, time);
      return { ...pose, footL: left.at, footTurnL: left.turn, footR: right.at, footTurnR: right.turn };
    },
  };
}
