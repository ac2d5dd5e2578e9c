/** How many pixels of the screen a unit of the stage covers: texts are drawn that fine. */
export const sharpness = { value: 1 };
