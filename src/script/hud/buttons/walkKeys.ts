import { assign } from "../../../engine/base/assign.ts";
import { Label } from "../../../engine/stage/Label.ts";
import { Node2D } from "../../../engine/stage/Node2D.ts";

/** Column and row of each key, counted from S. */
const KEY_PLACES = { W: [0, -1], A: [-1, 0], S: [0, 0], D: [1, 0] } as const;
/** Pixels. */
const KEY_DISTANCE = 70;
const KEY_SIZE = 60;
const LETTER = { fontSize: 30, bold: true, color: "#f3e1a1", centerX: 0, centerY: 0 } as const;

/** Draws the four walk keys as they lie on a keyboard. `middle`: centre of the group, in pixels. */
export function walkKeys(middle: number): Node2D {
  const keys = assign(new Node2D(), { x: middle, y: middle + KEY_DISTANCE / 2, mouseEnabled: false });
  for (const [text, [column, row]] of Object.entries(KEY_PLACES)) {
    const key = assign(new Node2D(), { x: column * KEY_DISTANCE - KEY_SIZE / 2, y: row * KEY_DISTANCE - KEY_SIZE / 2, width: KEY_SIZE, height: KEY_SIZE, alpha: 0.85 });
    key.graphics.fillRect(0, 0, KEY_SIZE, KEY_SIZE, "#1c252a");
    key.graphics.strokeRect(0, 0, KEY_SIZE, KEY_SIZE, "#f3e1a1", 3);
    key.addChild(assign(new Label(), { ...LETTER, text }));
    keys.addChild(key);
  }
  return keys;
}
