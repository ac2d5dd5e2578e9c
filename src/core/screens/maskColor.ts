/** Colour of the stage's background, fades and masks. */
export const maskColor = "#0b0910";
