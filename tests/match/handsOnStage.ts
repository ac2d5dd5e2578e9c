import type { Gesture } from "../../dev/touch/Gesture.ts";
import { keyboard } from "../../src/engine/device/keyboard.ts";
import { stage } from "../../src/engine/stage/stage.ts";

/** Numbers of the mouse, of the thumb that steers, and of the one that presses. */
const [MOUSE, LEFT, RIGHT] = [0, 1, 2];

const codeOf = (key: string) => key.charCodeAt("Key".length);

/** Two thumbs on the stage, or a mouse and keys. */
export function handsOnStage(): (gesture: Gesture) => void {
  let left = { x: 0, y: 0 };
  let isDown = false;
  let held: readonly string[] = [];
  return (gesture) => {
    if (gesture.kind === "keys") {
      for (const key of held) keyboard.release(codeOf(key));
      for (const key of gesture.held) keyboard.press(codeOf(key));
      held = gesture.held;
    } else if (gesture.kind === "lift") {
      stage.pointer("up", LEFT, left.x, left.y);
      isDown = false;
    } else if (gesture.kind === "push") {
      left = gesture.at;
      stage.pointer(isDown ? "move" : "down", LEFT, left.x, left.y);
      isDown = true;
    } else {
      const { x, y } = gesture.at;
      const [pointer, by] = gesture.kind === "drag" ? [MOUSE, gesture.by] : [RIGHT, 0];
      stage.pointer("down", pointer, x, y);
      if (by) stage.pointer("move", pointer, x + by, y);
      stage.pointer("up", pointer, x + by, y);
    }
  };
}
