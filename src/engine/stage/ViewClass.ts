import type { View } from "./View.ts";

/** A layout that has these parts, to be extended by what several layouts share. */
// The language asks for these arguments, which no layout has.
// oxlint-disable-next-line no-explicit-any
export type ViewClass<Parts extends View> = new (...args: any[]) => Parts;
