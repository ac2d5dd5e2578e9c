import type { Track } from "./ModelFile.ts";

/** Keys of a steady turn about the y axis, in degrees: four steps, since a turn takes the shorter way between two keys. */
export const spin = (seconds: number, degrees = 360, from = 0): Track["keys"] =>
  [0, 1, 2, 3, 4].map((step) => [(seconds * step) / 4, [0, from + (degrees * step) / 4, 0]]);
