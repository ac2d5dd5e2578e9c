/** Length of a step in ms. Speeds of characters are in metres per step. */
export const speedStep = 16.66;
