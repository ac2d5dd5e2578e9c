import type { Point } from "../../../engine/stage/Point.ts";

/** Pixels that a mark in the lower corners would cover: of the stick and the way out of a machine, and of the buttons. */
const STICK = { width: 490, height: 370 };
const BUTTONS = { width: 570, height: 400 };
/** And of the messages at the upper left. */
const NEWS = { width: 470, bottom: 256 };

/** The nearest place where a mark covers nothing that is pressed or read. */
export function besideControls({ x, y }: Point, { width, height }: { width: number; height: number }): Point {
  if (x < NEWS.width && y < NEWS.bottom) return NEWS.width - x < NEWS.bottom - y ? { x: NEWS.width, y } : { x, y: NEWS.bottom };
  const isLeft = x < width / 2;
  const corner = isLeft ? STICK : BUTTONS;
  const inward = corner.width - (isLeft ? x : width - x);
  const up = y - (height - corner.height);
  if (inward <= 0 || up <= 0) return { x, y };
  return up < inward ? { x, y: y - up } : { x: x + (isLeft ? inward : -inward), y };
}
