import { type Color, SRGBColorSpace, type Vector3Like } from "three";

/** Gives a colour of the library red, green and blue as on a screen, 0 to 1. */
export function setScreenColour(out: Color, { x, y, z }: Vector3Like): Color {
  // Black, as most materials' own light is, needs no sums.
  return x || y || z ? out.setRGB(x, y, z, SRGBColorSpace) : out.setScalar(0);
}
