/** How much is left of whatever hides somebody, right before that one. */
export const GLASS = 0.12;
/** The same of the player's own body. */
export const HAZE = 0.4;
