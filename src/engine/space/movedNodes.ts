import type { Object3D } from "three";

/** What has something below it that has moved. All above it is in here too. */
const carriers = new WeakSet<Object3D>();

/** Nodes that have moved since their scene was last drawn. */
export const movedNodes = {
  add(object: Object3D): void {
    object.matrixWorldNeedsUpdate = true;
    for (let above = object.parent; above && !carriers.has(above); above = above.parent) carriers.add(above);
  },

  /** Whether there are any below this one. Forgets it: they are placed now. */
  takeBelow: (object: Object3D): boolean => carriers.delete(object),
};
