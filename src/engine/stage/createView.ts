import type { View } from "./View.ts";

/** Creates a view. Its nodes are built after the constructor, whose field initialisers would reset the members. */
export function createView<T extends View>(Type: new () => T): T {
  const view = new Type();
  view.create();
  return view;
}
