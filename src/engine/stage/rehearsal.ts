import type { View } from "./View.ts";

/** Draws views before they open. See `rehearse`. */
export const rehearsal = {
  /** Draws the view invisibly, then destroys it. Without a display it is destroyed at once. */
  take: (view: View): void => view.destroy(),
};
