/** Pixels from the screen's middle, where the player stands at a crystal, to that of the dial. */
export const dialOffset = 285;
