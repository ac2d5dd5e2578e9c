import { type Color, SRGBColorSpace, type Vector3Like } from "three";

/** Sets a colour of the library from RGB as on a screen, 0 to 1. */
export function setScreenColour(out: Color, { x, y, z }: Vector3Like): Color {
  // Shortcut for black and white, the most frequent ones.
  return x === y && y === z && (x === 0 || x === 1) ? out.setScalar(x) : out.setRGB(x, y, z, SRGBColorSpace);
}
