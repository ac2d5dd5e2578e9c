import type { Curve } from "./Sound.ts";

type Point = readonly [time: number, value: number];

/** Falls from 1 to a thousandth (60 dB) in a time. */
export const decay =
  (seconds: number): Curve =>
  (time) =>
    Math.exp((-6.91 * time) / seconds);

/** Rises softly to 1, stays there and falls softly to 0. */
export function swell(rise: number, hold: number, fall: number): Curve {
  const ease = (part: number) => 0.5 - 0.5 * Math.cos(Math.PI * Math.min(1, Math.max(0, part)));
  return (time) => (time < rise ? ease(time / rise) : ease((rise + hold + fall - time) / fall));
}

/** Straight lines between points. */
export function path(...points: Point[]): Curve {
  return (time) => {
    const after = points.findIndex(([at]) => at > time);
    if (after === 0) return points[0][1];
    if (after < 0) return points.at(-1)![1];
    const [from, low] = points[after - 1];
    const [to, high] = points[after];
    return low + ((high - low) * (time - from)) / (to - from);
  };
}

/** Like `path`, but equal steps in time are equal ratios, as the ear expects of pitch. No value may be 0. */
export function slide(...points: Point[]): Curve {
  const exponent = path(...points.map(([at, value]): Point => [at, Math.log(value)]));
  return (time) => Math.exp(exponent(time));
}

/** Swings round 1. */
export const wobble =
  (perSecond: number, depth: number, start = 0): Curve =>
  (time) =>
    1 + depth * Math.sin(2 * Math.PI * (perSecond * time + start));
