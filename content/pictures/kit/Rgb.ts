/** Red, green and blue, 0 to 255. */
export type Rgb = readonly [number, number, number];

/** Parses "#rrggbb". */
export const rgb = (colour: string): Rgb => [1, 3, 5].map((at) => Number.parseInt(colour.slice(at, at + 2), 16)) as unknown as Rgb;

/**
 * Blends each channel linearly and leaves it unrounded. Shares outside 0 to 1 give an end colour:
 * black to [200, 100, 50] at 0.25 is [50, 25, 12.5].
 */
export const mix = (from: Rgb, to: Rgb, share: number): Rgb => {
  const part = Math.max(0, Math.min(1, share));
  return [from[0] + (to[0] - from[0]) * part, from[1] + (to[1] - from[1]) * part, from[2] + (to[2] - from[2]) * part];
};
