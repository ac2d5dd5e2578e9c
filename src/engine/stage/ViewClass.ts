import type { View } from "./View.ts";

/** Constructor of a view with certain members, as mixins require it. */
// TypeScript requires these arguments for mixins.
// oxlint-disable-next-line no-explicit-any
export type ViewClass<Parts extends View> = new (...args: any[]) => Parts;
