/** Share of the limit from which on it is approached softly. */
const SOFT = 0.6;

/** The same number as long as it is small; it never gets beyond the limit, on either side of 0. */
export function keepWithin(value: number, limit: number): number {
  const size = Math.abs(value);
  const free = limit * SOFT;
  if (size <= free) return value;
  const rest = limit - free;
  return Math.sign(value) * (free + rest * Math.tanh((size - free) / rest));
}
