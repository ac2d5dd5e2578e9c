import type { Node2D } from "../../engine/stage/Node2D.ts";

/** Pixels around a small button in which a thumb still finds it. */
const MARGIN = 18;

export function widenTouch(button: Node2D): void {
  const { width, height } = button;
  button.hitArea = { x: -MARGIN, y: -MARGIN, width: width + 2 * MARGIN, height: height + 2 * MARGIN };
}
