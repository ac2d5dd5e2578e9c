/** Goods id of the pass for a match as the catcher. */
export const gatePass = 50;
