import { Matrix4, type Object3D, SkinnedMesh } from "three";
import { movedNodes } from "../movedNodes.ts";

/** Far below everything. */
const NOWHERE = new Matrix4().makeTranslation(0, -1000, 0);

function putAway(object: Object3D): void {
  object.matrixWorld.copy(NOWHERE);
  movedNodes.takeBelow(object);
  for (const child of object.children) putAway(child);
}

/**
 * Most bodies are in other rooms, and have more bones than the rest of the scene has nodes that move. Those aren't placed: they
 * stand nowhere, with all that hangs on them.
 */
export function setPlaced(body: Object3D, on: boolean): void {
  if (body.matrixWorldAutoUpdate === on) return;
  body.matrixWorldAutoUpdate = on;
  if (on) movedNodes.add(body);
  else putAway(body);
}

/**
 * Works out where nodes stand in the world, as the library would, but only of those that have moved since the last
 * picture, or on something that has: most never do.
 */
export function placeNodes(object: Object3D, isCarried = false): void {
  const { children } = object;
  const hasMoved = isCarried || object.matrixWorldNeedsUpdate;
  // Most nodes are lamps and the ends of limbs.
  const isCarrier = children.length > 0 && movedNodes.takeBelow(object);
  if (!object.matrixWorldAutoUpdate) {
    // Something new may hang on it.
    if (isCarrier) putAway(object);
    return;
  }
  if (!isCarrier && !hasMoved) return;
  if (hasMoved) {
    object.matrix.compose(object.position, object.quaternion, object.scale);
    if (object.parent) object.matrixWorld.multiplyMatrices(object.parent.matrixWorld, object.matrix);
    else object.matrixWorld.copy(object.matrix);
    if (object instanceof SkinnedMesh) object.bindMatrixInverse.copy(object.matrixWorld).invert();
    object.matrixWorldNeedsUpdate = false;
  }
  for (let i = 0; i < children.length; i++) placeNodes(children[i], hasMoved);
}
