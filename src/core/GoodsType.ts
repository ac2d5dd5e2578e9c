/** Values of `goodType` in the goods table. Fragments combine to a skin; trial cards lend one. */
export const GoodsType = {
  currency: 101,
  gatePass: 103,
  hider: 201,
  hiderSkin: 202,
  hiderFragment: 204,
  catcher: 301,
  catcherSkin: 302,
  catcherFragment: 304,
  orb: 401,
  prop: 402,
  chest: 801,
  trialCard: 901,
} as const;
