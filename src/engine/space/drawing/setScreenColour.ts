import { type Color, SRGBColorSpace, type Vector3Like } from "three";

/** Gives a colour of the library red, green and blue as on a screen, 0 to 1. */
export function setScreenColour(out: Color, { x, y, z }: Vector3Like): Color {
  // Black and white, as nearly all materials are, need no sums.
  return x === y && y === z && (x === 0 || x === 1) ? out.setScalar(x) : out.setRGB(x, y, z, SRGBColorSpace);
}
