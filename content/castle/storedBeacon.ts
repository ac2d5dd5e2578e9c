/** One of so many places; the last one stands for none. */
const PLACES = 16;

/**
 * A beacon's number and how strongly it shines on a corner, 0 to 1, as the opacity that the corner doesn't need.
 * `src/engine/space/drawing/beaconLight.ts` reads it.
 */
export function storedBeacon(index: number, share: number): number {
  if (index >= PLACES - 1) throw new Error(`A castle has at most ${PLACES - 1} beacons`);
  // Away from the borders to the neighbours' numbers, which rounding could cross.
  return (index + 0.02 + 0.96 * Math.min(1, share)) / PLACES;
}
