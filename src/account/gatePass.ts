/** Goods that let the player in on the catcher's side. */
export const gatePass = 50;
