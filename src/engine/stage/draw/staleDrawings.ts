/** Whether all drawings may be out of date though no node has changed: a picture came, went or is missing, or the screen has another sharpness. */
export const staleDrawings = { all: false };
