/** How much is left of a machine, or of the wall beside a door, while it hides somebody. */
export const GLASS = 0.2;
/** The same of what only touches somebody, or is about to hide that one. */
export const HINT = 0.6;
/** The same of people, and of furniture and pillars, into which one could run. */
export const HAZE = 0.4;
/** The same of what has the camera in it. */
export const CLEAR = 0;
