/** The dark of the night around the castle: stage, fades and masks. */
export const maskColor = "#0b0910";
