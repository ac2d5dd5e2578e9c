import type { Point } from "../../src/engine/stage/Point.ts";

/** Next action of a player's hands. Points are on the stage. */
export type Gesture =
  | { kind: "tap"; at: Point }
  /** Moves the steering thumb to a point, and keeps it there. */
  | { kind: "push"; at: Point }
  | { kind: "lift" }
  /** Holds these keys, and releases all others. */
  | { kind: "keys"; held: readonly string[] }
  /** Turns the camera with the mouse, by so many pixels to the side. */
  | { kind: "drag"; at: Point; by: number };
