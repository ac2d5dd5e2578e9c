/** Weights, each added to those before it: what `weightedPicks` draws by. */
export function thresholdsOf(weights: readonly number[]): number[] {
  let sum = 0;
  return weights.map((weight) => (sum += weight));
}
