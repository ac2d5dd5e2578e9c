import type { Point } from "../../src/engine/stage/Point.ts";

/** What a player's hands do next. Places are on the stage. */
export type Gesture =
  | { kind: "tap"; at: Point }
  /** The thumb that steers goes there, and stays. */
  | { kind: "push"; at: Point }
  | { kind: "lift" }
  /** Keys that are held from now on; all others are let go. */
  | { kind: "keys"; held: readonly string[] }
  /** The mouse looks round: it drags so far to the side. */
  | { kind: "drag"; at: Point; by: number };
