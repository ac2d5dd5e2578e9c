/** How much is left of a foe who hides another, right before that one. */
export const GLASS = 0.12;
/** The same of things: nobody is to run into what can't be seen, or to miss a place to hide. */
export const OPEN = 0.3;
/** The same of the player's own body. */
export const HAZE = 0.4;
