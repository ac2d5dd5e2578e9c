/** As its user sees it, as who stands before it would, and from the side. */
export const duelViews = ["user", "foe", "side"] as const;
export type DuelView = (typeof duelViews)[number];
