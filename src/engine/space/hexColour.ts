import { Vector3 } from "three";

/** "#rrggbb" as red, green and blue from 0 to 1. */
export function hexColour(hex: string): Vector3 {
  const value = Number.parseInt(hex.slice(1), 16);
  return new Vector3(value >> 16, (value >> 8) & 255, value & 255).divideScalar(255);
}
