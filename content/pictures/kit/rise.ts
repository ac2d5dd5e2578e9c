/** Goes smoothly from 0 to 1 while the value goes from `low` to `high`; `low` may be the greater one. */
export const rise = (low: number, high: number, value: number): number => {
  const share = Math.max(0, Math.min(1, (value - low) / (high - low)));
  return share * share * (3 - 2 * share);
};
