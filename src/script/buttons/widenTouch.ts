import type { Node2D } from "../../engine/stage/Node2D.ts";

/** Pixels around a small button in which a thumb still finds it. */
const MARGIN = 18;

/** `aside`: 0 for buttons whose neighbours touch them. */
export function widenTouch(button: Node2D, aside = MARGIN): void {
  button.hitArea = {
    x: -aside,
    y: -MARGIN,
    // Its picture may change.
    get width() {
      return button.width + 2 * aside;
    },
    get height() {
      return button.height + 2 * MARGIN;
    },
  };
}
