let state = 1;

function next(): number {
  state = (state + 0x6d2b79f5) | 0;
  let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
  mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
  return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
}

/** Seeded random numbers. Each file's seed is its name, so that it always comes out equal. */
export const dice = {
  start(name: string): void {
    state = 1;
    for (const letter of name) state = Math.imul(state ^ letter.codePointAt(0)!, 0x01000193);
  },

  /** 0 to 1 */
  roll: next,

  between(low: number, high: number): number {
    return low + (high - low) * next();
  },

  /** Factor around 1: a spread of 0.1 gives 0.9 to 1.1. */
  about(spread: number): number {
    return 1 + spread * (2 * next() - 1);
  },
};
