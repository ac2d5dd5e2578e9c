/**
 * Cuts a convex outline down to a rectangle, one border after the other, each pass working on the
 * corners that the one before has left.
 */
export type Corner = readonly [x: number, y: number];

/** Clips a convex outline to a rectangle. */
export function clipOutline(outline: readonly Corner[], [x0, y0]: Corner, [x1, y1]: Corner): readonly Corner[] {
  const borders: readonly [axis: 0 | 1, at: number, side: 1 | -1][] = [
    [0, x0, 1],
    [0, x1, -1],
    [1, y0, 1],
    [1, y1, -1],
  ];
  return borders.reduce(
    (left, [axis, at, side]) =>
      left.flatMap((corner, i): Corner[] => {
        const next = left[(i + 1) % left.length] ?? corner;
        // Distances from the border, positive on the inner side.
        const [here, there] = [(corner[axis] - at) * side, (next[axis] - at) * side];
        const kept = here >= 0 ? [corner] : [];
        if (here >= 0 === there >= 0) return kept;
        // With 1 here and -3 there, the edge crosses at 1 / 4. The signs differ, so the divisor is
        // never 0.
        const share = here / (here - there);
        return [...kept, [corner[0] + (next[0] - corner[0]) * share, corner[1] + (next[1] - corner[1]) * share]];
      }),
    outline,
  );
}
