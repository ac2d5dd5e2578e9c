import { CommonUtils } from "../../core/CommonUtils.ts";

/** Returns the field of view that shows everything `scale` times as large. Degrees. */
export function scaledView(fieldOfView: number, scale: number): number {
  const half = Math.tan(CommonUtils.degToRad(fieldOfView / 2)) / scale;
  return 2 * CommonUtils.radToDeg(Math.atan(half));
}
