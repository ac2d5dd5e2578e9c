import type { Point } from "../Point.ts";

/** Ids of fingers that aren't among the current `touches` any more, matched by distance. */
export function lostFingers(fingers: ReadonlyMap<number, Point>, touches: readonly Point[]): number[] {
  const left = new Map(fingers);
  for (const { x, y } of touches) {
    const pixels = ([, finger]: [number, Point]) => Math.hypot(finger.x - x, finger.y - y);
    const [nearest] = [...left].sort((a, b) => pixels(a) - pixels(b));
    if (nearest) left.delete(nearest[0]);
  }
  return [...left.keys()];
}
