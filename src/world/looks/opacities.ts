/** How much is left of somebody who hides another, right before that one; the rest of the body is half glass then: see `lens.ts`. */
export const GLASS = 0.25;
/** The same of things between the camera and the player; more of what that one can run against: see `opening.ts`. */
export const OPEN = 0.15;
/** The same of a tree before others, and of a pillar or machine behind which somebody lies, from top to bottom: with a mere hole the crown would hang in the air, and that one seem to lie inside. */
export const FAINT = 0.06;
/** The same of places to hide, and of crystals that wait: one is to find them. */
export const SOUGHT = 0.5;
/** The same of all other crystals, and of a place to hide beside the player, for who hides. */
export const VEILED = 0.25;
/** The same of a place to hide in which a hunter's prey sits. */
export const HAUNTED = 0.7;
/** The same of the frames of doors and the walls beside them, and of the grail when the camera is in it: nobody looks for those. */
export const GONE = 0;
/** The same of the player's own body near the camera, and of prey: a hunter wants to see that first. */
export const HAZE = 0.45;
/** The same of the player's own body right before a foe: horns and hats hid prey. */
export const BARE = 0.3;
