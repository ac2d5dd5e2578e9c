import { CommonUtils } from "../../core/CommonUtils.ts";

/** The field of view through which all looks `scale` times as large as through this one. Both in degrees. */
export function scaledView(fieldOfView: number, scale: number): number {
  const half = Math.tan(CommonUtils.degToRad(fieldOfView / 2)) / scale;
  return 2 * CommonUtils.radToDeg(Math.atan(half));
}
