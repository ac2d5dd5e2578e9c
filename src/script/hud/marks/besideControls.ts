import type { Point } from "../../../engine/stage/Point.ts";

/** Areas in the corners that marks must not cover, in pixels. */
const JOYSTICK_AREA = { width: 490, height: 370 };
const BUTTON_AREA = { width: 570, height: 400 };
const MESSAGE_AREA = { width: 470, bottom: 256 };

/** Moves a mark to the nearest point outside buttons and messages. */
export function besideControls({ x, y }: Point, { width, height }: { width: number; height: number }): Point {
  if (x < MESSAGE_AREA.width && y < MESSAGE_AREA.bottom) return MESSAGE_AREA.width - x < MESSAGE_AREA.bottom - y ? { x: MESSAGE_AREA.width, y } : { x, y: MESSAGE_AREA.bottom };
  const isLeft = x < width / 2;
  const corner = isLeft ? JOYSTICK_AREA : BUTTON_AREA;
  const inward = corner.width - (isLeft ? x : width - x);
  const up = y - (height - corner.height);
  if (inward <= 0 || up <= 0) return { x, y };
  return up < inward ? { x, y: y - up } : { x: x + (isLeft ? inward : -inward), y };
}
