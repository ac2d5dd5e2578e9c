/** Cumulative weights, for `weightedPicks`. */
export function thresholdsOf(weights: readonly number[]): number[] {
  let sum = 0;
  return weights.map((weight) => (sum += weight));
}
