import type { Track } from "./ModelFile.ts";

/** Since a turn takes the shorter way between two keys. */
const WIDEST = 160;

/** Keys of a steady turn about the y axis, in degrees. */
export const spin = (seconds: number, degrees = 360, from = 0): Track["keys"] => {
  const steps = Math.max(4, Math.ceil(Math.abs(degrees) / WIDEST));
  return Array.from({ length: steps + 1 }, (_, step) => [(seconds * step) / steps, [0, from + (degrees * step) / steps, 0]]);
};
