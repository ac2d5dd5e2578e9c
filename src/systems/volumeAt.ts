/** How loud something is from a distance: 1 beside it, nothing from `range` on. In whole hundredths. */
export function volumeAt(metres: number, range: number): number {
  if (metres >= range) return 0;
  return Math.floor((0.99 * (1 - metres / range) + 0.01) * 100) / 100;
}
