/** Smoothstep from 0 at `low` to 1 at `high`; `low` may be greater than `high`. */
export const smoothstep = (low: number, high: number, value: number): number => {
  const share = Math.max(0, Math.min(1, (value - low) / (high - low)));
  return share * share * (3 - 2 * share);
};
