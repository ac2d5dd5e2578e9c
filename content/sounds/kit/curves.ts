import type { Curve } from "./Sound.ts";

type Point = readonly [time: number, value: number];

/** Exponential decay from 1 to a thousandth (60 dB) in so many seconds. */
export const decay =
  (seconds: number): Curve =>
  (time) =>
    Math.exp((-6.91 * time) / seconds);

/** Rises smoothly to 1, stays there, and falls smoothly to 0. Times are in seconds. */
export function swell(rise: number, hold: number, fall: number): Curve {
  const ease = (part: number) => 0.5 - 0.5 * Math.cos(Math.PI * Math.min(1, Math.max(0, part)));
  return (time) => (time < rise ? ease(time / rise) : ease((rise + hold + fall - time) / fall));
}

/** Linear interpolation between points. */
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

/** Exponential interpolation between points, for frequencies. Values must be positive. */
export function slide(...points: Point[]): Curve {
  const exponent = path(...points.map(([at, value]): Point => [at, Math.log(value)]));
  return (time) => Math.exp(exponent(time));
}

/** Sine wave around 1. */
export const wobble =
  (perSecond: number, depth: number, start = 0): Curve =>
  (time) =>
    1 + depth * Math.sin(2 * Math.PI * (perSecond * time + start));
