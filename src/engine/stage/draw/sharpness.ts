/** Pixels of the canvas per unit of the stage. Texts are drawn at this resolution. */
export const sharpness = { value: 1 };
