import type { Pose, PoseChange } from "./Pose.ts";

type Value = number | readonly number[];
type Key = readonly [time: number, value: readonly number[]];

const numbers = (value: Value): readonly number[] => (typeof value === "number" ? [value] : value);

/** Slope of the curve at a key: level at turning points, so that it doesn't overshoot. */
function slope(before: Key | undefined, key: Key, after: Key | undefined, i: number): number {
  if (!before || !after) return 0;
  const rising = ((key[1][i] ?? 0) - (before[1][i] ?? 0)) / (key[0] - before[0]);
  const next = ((after[1][i] ?? 0) - (key[1][i] ?? 0)) / (after[0] - key[0]);
  if (rising * next <= 0) return 0;
  return (2 * rising * next) / (rising + next);
}

function valueAt(keys: readonly Key[], time: number): number[] {
  const right = keys.findIndex(([at]) => at > time);
  const last = keys[keys.length - 1];
  if (right === 0) return [...(keys[0]?.[1] ?? [])];
  if (right < 0) return [...(last?.[1] ?? [])];
  const [a, b] = [keys[right - 1], keys[right]];
  if (!a || !b) throw new Error("Keyframes must be sorted by time");
  const span = b[0] - a[0];
  const s = (time - a[0]) / span;
  return a[1].map((from, i) => {
    const to = b[1][i] ?? 0;
    const leave = slope(keys[right - 2], a, b, i) * span;
    const arrive = slope(a, b, keys[right + 1], i) * span;
    return from * (1 + 2 * s) * (1 - s) ** 2 + leave * s * (1 - s) ** 2 + to * s * s * (3 - 2 * s) + arrive * s * s * (s - 1);
  });
}

/**
 * A motion through poses. Each part of the body has its own keyframes and is interpolated where a pose leaves it out.
 * `loop`: duration in seconds after which it repeats.
 */
export function interpolatePoses(base: Pose, poses: readonly (readonly [time: number, pose: PoseChange])[], loop?: number): (time: number) => Pose {
  const parts = new Map<string, Key[]>();
  for (const [time, pose] of poses) {
    for (const [part, value] of Object.entries<Value>(pose)) {
      const keys = parts.get(part) ?? [];
      keys.push([time, numbers(value)]);
      parts.set(part, keys);
    }
  }
  if (loop !== undefined) {
    for (const [part, keys] of parts) {
      const around = [-1, 0, 1].flatMap((turn) => keys.map(([at, value]): Key => [at + turn * loop, value]));
      parts.set(part, around);
    }
  }
  return (time) => {
    const pose: Record<string, unknown> = { ...base };
    for (const [part, keys] of parts) {
      const value = valueAt(keys, time);
      pose[part] = value.length === 1 ? value[0] : value;
    }
    return pose as unknown as Pose;
  };
}
