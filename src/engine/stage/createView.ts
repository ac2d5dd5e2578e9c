import type { View } from "./View.ts";

/** Makes a layout or screen: its tree is built after construction, so that a script's own fields can't wipe members. */
export function createView<T extends View>(Type: new () => T): T {
  const view = new Type();
  view.create();
  return view;
}
