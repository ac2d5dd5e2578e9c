import type { View } from "./View.ts";

/** Views that will open soon. */
export const rehearsal = {
  /** The display draws the view bit by bit where nobody sees it, and then destroys it. Without a display it goes at once. */
  take: (view: View): void => view.destroy(),
};
