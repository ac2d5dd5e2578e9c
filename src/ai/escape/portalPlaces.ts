import type { Vector3 } from "../../engine/space/Vector3.ts";

const PLACES = 8;
/** Metres from the portal to who waits in peace. */
const BESIDE = 5;

/** Where hiders can wait around the portal: beside it, or so many metres away. */
export function portalPlaces(portal: Vector3, radius = BESIDE): Vector3[] {
  return Array.from({ length: PLACES }, (_, i) => {
    const angle = (i / PLACES) * 2 * Math.PI;
    const place = portal.clone();
    return place.set(place.x + Math.cos(angle) * radius, place.y, place.z + Math.sin(angle) * radius);
  });
}
