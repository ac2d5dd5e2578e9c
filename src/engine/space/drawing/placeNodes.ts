import { type Object3D, SkinnedMesh } from "three";
import { movedNodes } from "../movedNodes.ts";

/**
 * Works out where nodes stand in the world, as the library would, but only of those that have moved since the last
 * picture, or on something that has: most never do.
 */
export function placeNodes(object: Object3D, isCarried = false): void {
  const { children } = object;
  const hasMoved = isCarried || object.matrixWorldNeedsUpdate;
  // Most nodes are lamps and the ends of limbs.
  if (!(children.length && movedNodes.takeBelow(object)) && !hasMoved) return;
  if (hasMoved) {
    object.matrix.compose(object.position, object.quaternion, object.scale);
    if (object.parent) object.matrixWorld.multiplyMatrices(object.parent.matrixWorld, object.matrix);
    else object.matrixWorld.copy(object.matrix);
    if (object instanceof SkinnedMesh) object.bindMatrixInverse.copy(object.matrixWorld).invert();
    object.matrixWorldNeedsUpdate = false;
  }
  for (let i = 0; i < children.length; i++) placeNodes(children[i], hasMoved);
}
