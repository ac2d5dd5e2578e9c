import { polygon } from "./parts.ts";

/** A star round (x, y) with one point up. */
export function star(x: number, y: number, radius: number, points = 5) {
  const places = Array.from({ length: points * 2 }, (_, i) => {
    const angle = (i / points) * Math.PI - Math.PI / 2;
    const reach = i % 2 ? radius * 0.46 : radius;
    return [x + Math.cos(angle) * reach, y + Math.sin(angle) * reach];
  });
  return polygon(...places.flat());
}
