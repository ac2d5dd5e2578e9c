import { inspect } from "node:util";

/** ms between two lines. While the store is away every request fails for the same reason. */
const PAUSE = 1000;
/** Characters */
const LONGEST = 1000;

let lastLine = -Infinity;

/** Writes a fault to the console in one line, and drops those that follow within a second. */
export function logFault(place: string, error: unknown): void {
  if (performance.now() - lastLine < PAUSE) return;
  lastLine = performance.now();
  console.error(`${place}:`, inspect(error).replaceAll(/\s+/g, " ").slice(0, LONGEST));
}
