import { inspect } from "node:util";

/** Minimum time between two lines in ms: without the database each request fails. */
const MIN_INTERVAL = 1000;
const MAX_LENGTH = 1000;

let lastLine = -Infinity;

/** Logs an error in one line, at most once per second. */
export function logFault(place: string, error: unknown): void {
  if (performance.now() - lastLine < MIN_INTERVAL) return;
  lastLine = performance.now();
  console.error(`${place}:`, inspect(error).replaceAll(/\s+/g, " ").slice(0, MAX_LENGTH));
}
