import type { Object3D } from "three";

/**
 * Lets something that stands nowhere in the scene be drawn where `place` stands, at no cost. Whoever draws it finds out
 * whether it is in sight.
 */
export function standAt<T extends Object3D>(drawn: T, place: Object3D): T {
  // oxlint-disable-next-line house/known-properties
  return Object.assign(drawn, {
    matrixWorld: place.matrixWorld,
    matrixAutoUpdate: false,
    matrixWorldAutoUpdate: false,
    frustumCulled: false,
  });
}
