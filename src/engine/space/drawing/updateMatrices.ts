import { Matrix4, type Object3D, SkinnedMesh } from "three";
import { movedNodes } from "../movedNodes.ts";

/** World matrix of hidden nodes. */
const FAR_AWAY = new Matrix4().makeTranslation(0, -1000, 0);

function hideBelow(object: Object3D): void {
  object.matrixWorld.copy(FAR_AWAY);
  movedNodes.takeBelow(object);
  for (const child of object.children) hideBelow(child);
}

/** Enables the world matrices of a body and its bones. Bodies in hidden rooms skip them. */
export function enableMatrices(body: Object3D, on: boolean): void {
  if (body.matrixWorldAutoUpdate === on) return;
  body.matrixWorldAutoUpdate = on;
  if (on) movedNodes.add(body);
  else hideBelow(body);
}

/** Updates the world matrices of nodes that have moved since the last picture, and of those below them. */
export function updateMatrices(object: Object3D, parentMoved = false): void {
  const { children } = object;
  const hasMoved = parentMoved || object.matrixWorldNeedsUpdate;
  const hasMovedBelow = children.length > 0 && movedNodes.takeBelow(object);
  if (!object.matrixWorldAutoUpdate) {
    // New children may have been attached.
    if (hasMovedBelow) hideBelow(object);
    return;
  }
  if (!hasMovedBelow && !hasMoved) return;
  if (hasMoved) {
    object.matrix.compose(object.position, object.quaternion, object.scale);
    if (object.parent) object.matrixWorld.multiplyMatrices(object.parent.matrixWorld, object.matrix);
    else object.matrixWorld.copy(object.matrix);
    if (object instanceof SkinnedMesh) object.bindMatrixInverse.copy(object.matrixWorld).invert();
    object.matrixWorldNeedsUpdate = false;
  }
  for (let i = 0; i < children.length; i++) updateMatrices(children[i], hasMoved);
}
