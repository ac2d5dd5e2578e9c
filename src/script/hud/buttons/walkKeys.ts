import { assign } from "../../../engine/base/assign.ts";
import { Label } from "../../../engine/stage/Label.ts";
import { Node2D } from "../../../engine/stage/Node2D.ts";

/** Where each key lies on a keyboard, in keys from the middle one of the lower row. */
const KEYS = { W: [0, -1], A: [-1, 0], S: [0, 0], D: [1, 0] } as const;
/** Pixels from key to key, and of one. */
const STEP = 70;
const SIZE = 60;
const LETTER = { fontSize: 30, bold: true, color: "#f3e1a1", centerX: 0, centerY: 0 } as const;

/** The four keys that walk, as they lie under the fingers; `middle`: of all of them. */
export function walkKeys(middle: number): Node2D {
  const keys = assign(new Node2D(), { x: middle, y: middle + STEP / 2, mouseEnabled: false });
  for (const [text, [column, row]] of Object.entries(KEYS)) {
    const key = assign(new Node2D(), { x: column * STEP - SIZE / 2, y: row * STEP - SIZE / 2, width: SIZE, height: SIZE, alpha: 0.85 });
    key.graphics.fillRect(0, 0, SIZE, SIZE, "#1c252a");
    key.graphics.strokeRect(0, 0, SIZE, SIZE, "#f3e1a1", 3);
    key.addChild(assign(new Label(), { ...LETTER, text }));
    keys.addChild(key);
  }
  return keys;
}
