import type { SKRSContext2D } from "@napi-rs/canvas";
import { archSpring, archWidth } from "../../castle/openings.ts";

const STEPS = 12;

export interface Arch {
  /** Its middle. */
  x: number;
  foot: number;
  width: number;
  height: number;
}

/** The outline of one of the castle's pointed openings, `wider` than it is on each side. */
export function archPath(context: SKRSContext2D, { x, foot, width, height }: Arch, wider = 0): void {
  const [half, tall] = [width / 2 + wider, height + wider];
  const spring = archSpring(half * 2, tall);
  const side = Array.from({ length: STEPS + 1 }, (_, i): [number, number] => [half * archWidth(i / STEPS), foot - spring - ((tall - spring) * i) / STEPS]);
  context.beginPath();
  context.moveTo(x + half, foot + wider);
  for (const [aside, y] of side) context.lineTo(x + aside, y);
  for (const [aside, y] of side.toReversed()) context.lineTo(x - aside, y);
  context.lineTo(x - half, foot + wider);
  context.closePath();
}
