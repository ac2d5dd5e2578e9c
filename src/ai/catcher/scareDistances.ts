/**
 * Distance from the hide point at which a catcher or creature scares, in metres, by its id. Its eyes are in the middle
 * of the view then.
 */
export const scareDistances: { readonly usual: number; readonly [monster: number]: number | undefined } = {
  usual: 2.2,
  2002: 2.5,
  2003: 1.8,
  2004: 2.5,
  2008: 2.4,
  3001: 2.8,
  3002: 3,
  3004: 2.5,
  3005: 2.5,
  3008: 2.8,
};
