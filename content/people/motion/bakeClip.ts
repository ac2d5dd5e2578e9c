import type { Quaternion, Vector3 } from "three";
import type { Rig } from "../rig/Rig.ts";
import { simulateSkirt } from "./simulateSkirt.ts";
import type { ClipPlan } from "./ClipPlan.ts";
import { solvePose } from "./solvePose.ts";
import { simulateLooseBones } from "./simulateLooseBones.ts";

/** Keyframes of a bone, relative to its parent. */
export interface BoneKeys {
  bone: string;
  turns: (readonly [time: number, turn: Quaternion])[];
  /** Positions, which only the hips have. */
  moves?: (readonly [time: number, at: Vector3])[];
}

/** Keyframes a second. */
const SAMPLE_RATE = 16;
/** Tolerance for leaving out a keyframe, in radians or metres. */
const KEY_TOLERANCE = 0.006;

/** Samples a clip, simulates its loose parts, and drops redundant keyframes. */
export function bakeClip(rig: Rig, plan: ClipPlan): BoneKeys[] {
  const length = plan.length / 1000;
  const count = Math.max(2, Math.round(length * (plan.rate ?? (length < 1 ? SAMPLE_RATE * 1.5 : SAMPLE_RATE))));
  const step = length / count;
  const frames = Array.from({ length: count + 1 }, (_, i) => solvePose(rig, plan.poseAt(i * step)));
  // The last frame of a loop equals the first, so the simulation leaves it out.
  const moving = plan.loop ? frames.slice(0, -1) : frames;
  simulateSkirt(rig, moving, step, plan.loop === true);
  simulateLooseBones(rig, moving, step, plan.loop === true);
  const first = frames[0];
  if (plan.loop && first) frames[count] = first;
  return rig.bones
    .filter((bone) => bone.parent)
    .map((bone): BoneKeys => {
      const turns = frames.map((frame, i): [number, Quaternion] => {
        const [own, above] = [frame.get(bone.name), frame.get(bone.parent?.name ?? "")];
        if (!own || !above) throw new Error(`${bone.name} is missing from a pose`);
        return [i * step, above.turn.clone().invert().multiply(own.turn)];
      });
      const keys: BoneKeys = {
        bone: bone.name,
        turns: simplify(
          turns,
          (a, b, share) => a.clone().slerp(b, share),
          (a, b) => a.angleTo(b),
        ),
      };
      if (bone.name === "Bip001 Pelvis") {
        const moves = frames.map((frame, i): [number, Vector3] => [i * step, frame.get(bone.name)?.at.clone() ?? bone.at]);
        keys.moves = simplify(
          moves,
          (a, b, share) => a.clone().lerp(b, share),
          (a, b) => a.distanceTo(b),
        );
      }
      return keys;
    });
}

/** Drops keyframes that interpolation between their neighbours reproduces. */
function simplify<T>(
  keys: readonly (readonly [number, T])[],
  mix: (a: T, b: T, share: number) => T,
  distance: (a: T, b: T) => number,
): (readonly [number, T])[] {
  const [first] = keys;
  if (!first) return [];
  if (keys.every(([, value]) => distance(first[1], value) < KEY_TOLERANCE / 4)) return [first];
  const kept = [first];
  let from = 0;
  for (let to = 2; to < keys.length; to += 1) {
    const [start, end] = [keys[from], keys[to]];
    if (!start || !end) break;
    const straight = keys.slice(from + 1, to).every(([time, value]) => {
      const share = (time - start[0]) / (end[0] - start[0]);
      return distance(mix(start[1], end[1], share), value) < KEY_TOLERANCE;
    });
    const previous = keys[to - 1];
    if (!straight && previous) {
      kept.push(previous);
      from = to - 1;
    }
  }
  const last = keys[keys.length - 1];
  if (last) kept.push(last);
  return kept;
}
