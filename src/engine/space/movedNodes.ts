import type { Object3D } from "three";

/** All parents of moved nodes. */
const parents = new WeakSet<Object3D>();

/** Nodes that have moved since the last picture. */
export const movedNodes = {
  add(object: Object3D): void {
    object.matrixWorldNeedsUpdate = true;
    for (let parent = object.parent; parent && !parents.has(parent); parent = parent.parent) parents.add(parent);
  },

  /** Whether nodes below this one have moved. Resets it. */
  takeBelow: (object: Object3D): boolean => parents.delete(object),
};
