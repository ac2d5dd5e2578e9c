import type { Node2D } from "../../engine/stage/Node2D.ts";

/** Pixels by which the touch area is larger than the button. */
const TOUCH_MARGIN = 18;

/** Enlarges the touch area of a small button. `aside`: margin to the left and right, 0 for adjacent buttons. */
export function widenTouch(button: Node2D, aside = TOUCH_MARGIN): void {
  button.hitArea = {
    x: -aside,
    y: -TOUCH_MARGIN,
    // The size of the picture may change.
    get width() {
      return button.width + 2 * aside;
    },
    get height() {
      return button.height + 2 * TOUCH_MARGIN;
    },
  };
}
