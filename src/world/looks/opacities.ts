/** How much is left of whatever hides somebody. */
export const GLASS = 0.2;
/** The same of machines, and of what is about to hide somebody. */
export const HINT = 0.6;
/** The same of people, and of what one could run into: of what stands beyond the player, and of tables, whose plates would hang in the air. */
export const HAZE = 0.4;
/** The same of what has the camera in it. */
export const CLEAR = 0;
/** How many of the places of prey something hides until it thins out: what one runs into, or searches, has to be seen. */
export const HIDES = 3;
/** Metres from the camera from which anything would lie over the whole picture. */
export const TOUCHES = 0.5;
