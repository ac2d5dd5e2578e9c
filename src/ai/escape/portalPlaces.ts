import type { Vector3 } from "../../engine/space/Vector3.ts";

/** Metres from the portal. */
const RADIUS = 5;
const PLACES = 8;

/** Where hiders can wait around the portal. */
export function portalPlaces(portal: Vector3): Vector3[] {
  return Array.from({ length: PLACES }, (_, i) => {
    const angle = (i / PLACES) * 2 * Math.PI;
    const place = portal.clone();
    return place.set(place.x + Math.cos(angle) * RADIUS, place.y, place.z + Math.sin(angle) * RADIUS);
  });
}
