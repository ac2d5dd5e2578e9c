/** Cameras of a duel: the user's own, one behind its target, and one at the side. */
export const duelViews = ["user", "foe", "side"] as const;
export type DuelView = (typeof duelViews)[number];
