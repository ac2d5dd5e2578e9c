import type { Node2D } from "../../engine/stage/Node2D.ts";
import { timer } from "../../engine/time/timer.ts";

const PROPERTIES = ["width", "height", "x", "y", "alpha", "scaleX", "scaleY", "centerX", "centerY"] as const;
type Property = (typeof PROPERTIES)[number];

/** Properties with a default step of 0.1 instead of 1. */
const SMALL_STEP_PROPERTIES: ReadonlySet<Property> = new Set(["alpha", "scaleY", "centerY"]);

/**
 * Changes a property by a step every `interval` ms until it has passed the target; alpha stops at the target. `onDone`
 * is called an interval later.
 */
export function TweenTo(
  node: Node2D | null | undefined,
  target: number,
  onDone?: (() => void) | null,
  interval = 1,
  property = "width",
  step = 1,
): void {
  const key = PROPERTIES.find((known) => known === property.charAt(0).toLowerCase() + property.slice(1));
  if (!node || !key) return;
  const size = step === 1 && SMALL_STEP_PROPERTIES.has(key) ? 0.1 : step;
  const down = node[key] > target;
  const loop = {};
  timer.loop(interval || 10, loop, () => {
    const left = down ? node[key] - target : target - node[key];
    if (!node.destroyed && (left > 0 || (left === 0 && key !== "alpha"))) {
      node[key] += down ? -size : size;
      return;
    }
    timer.clearAll(loop);
    if (!node.destroyed) onDone?.();
  });
}
