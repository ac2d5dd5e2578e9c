/** Pseudorandom number generator (mulberry32): equal seeds give equal numbers. */
export class SeededRandom {
  private state = Math.floor(Math.random() * 2 ** 32);

  seed(value: number): void {
    this.state = value >>> 0;
  }

  /** From 0 (inclusive) to 1 (exclusive). */
  next(): number {
    this.state = (this.state + 0x6d2b79f5) >>> 0;
    let mixed = Math.imul(this.state ^ (this.state >>> 15), this.state | 1);
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), mixed | 61);
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  }
}
