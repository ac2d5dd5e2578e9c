import type { Vector3Like } from "three";
import type { MeshRenderer } from "../MeshRenderer.ts";
import type { Space } from "../NodeExtras.ts";

const holds = ([x0, y0, z0, x1, y1, z1]: Space, { x, y, z }: Vector3Like): boolean =>
  x >= x0 && x <= x1 && y >= y0 && y <= y1 && z >= z0 && z <= z1;

/** Leaves out the bodies that can't be seen from where the camera is. A camera outside of all known rooms sees everything. */
export function hideUnseen(renderers: Iterable<MeshRenderer>, eye: Vector3Like): void {
  const rooms = [...renderers].filter(({ seenFrom }) => seenFrom.length > 0);
  const seen = new Set(rooms.filter(({ seenFrom }) => seenFrom.some((space) => holds(space, eye))));
  for (const room of rooms) {
    for (const { layers } of room.parts) {
      if (seen.size === 0 || seen.has(room)) layers.enable(0);
      else layers.disableAll();
    }
  }
}
