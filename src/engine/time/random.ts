let state = Math.floor(Math.random() * 2 ** 32);

/** The game's only source of chance, so that a seeded match can be played again. */
export const random = {
  seed(value: number): void {
    state = value >>> 0;
  },
  /** From 0 up to, but not including, 1. */
  next(): number {
    state = (state + 0x6d2b79f5) >>> 0;
    let mixed = Math.imul(state ^ (state >>> 15), state | 1);
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), mixed | 61);
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  },
};
