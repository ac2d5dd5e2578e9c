/** The least by which a view has to turn until all `angles` are between two borders of its picture; their middle is in the middle where they don't fit. */
export function leastTurn(angles: readonly number[], from: number, to: number): number {
  const [low, high] = [Math.min(...angles) - from, Math.max(...angles) - to];
  return low < high ? (low + high) / 2 : Math.min(low, Math.max(high, 0));
}
