import type { Track } from "./ModelFile.ts";

/** Most degrees between two keys: interpolation takes the shorter way round. */
const MAX_STEP = 160;

/** Keyframes of a steady turn about the y axis, in degrees. */
export const spin = (seconds: number, degrees = 360, from = 0): Track["keys"] => {
  const steps = Math.max(4, Math.ceil(Math.abs(degrees) / MAX_STEP));
  return Array.from({ length: steps + 1 }, (_, step) => [(seconds * step) / steps, [0, from + (degrees * step) / steps, 0]]);
};
