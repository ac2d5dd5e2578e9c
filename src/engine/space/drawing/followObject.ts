import type { Object3D } from "three";

/** Makes a mesh outside of the scene use the world matrix of an object. Its user tests the visibility. */
export function followObject<T extends Object3D>(mesh: T, object: Object3D): T {
  // oxlint-disable-next-line house/known-properties
  return Object.assign(mesh, {
    matrixWorld: object.matrixWorld,
    matrixAutoUpdate: false,
    matrixWorldAutoUpdate: false,
    frustumCulled: false,
  });
}
