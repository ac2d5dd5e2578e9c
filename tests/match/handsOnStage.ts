import type { Gesture } from "../../dev/touch/Gesture.ts";
import { keyboard } from "../../src/engine/device/keyboard.ts";
import { stage } from "../../src/engine/stage/stage.ts";

/** Pointer ids of the mouse, of the steering thumb, and of the pressing one. */
const [MOUSE, LEFT_THUMB, RIGHT_THUMB] = [0, 1, 2];

const codeOf = (key: string) => key.charCodeAt("Key".length);

/** Carries out gestures on the stage, with two thumbs or with mouse and keyboard. */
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
      stage.pointer("up", LEFT_THUMB, left.x, left.y);
      isDown = false;
    } else if (gesture.kind === "push") {
      left = gesture.at;
      stage.pointer(isDown ? "move" : "down", LEFT_THUMB, left.x, left.y);
      isDown = true;
    } else {
      const { x, y } = gesture.at;
      const [pointer, by] = gesture.kind === "drag" ? [MOUSE, gesture.by] : [RIGHT_THUMB, 0];
      stage.pointer("down", pointer, x, y);
      if (by) stage.pointer("move", pointer, x + by, y);
      stage.pointer("up", pointer, x + by, y);
    }
  };
}
