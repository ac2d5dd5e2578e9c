/** A rate limit: a burst, and a number per second. */
export interface Rate {
  atOnce: number;
  perSecond: number;
}

/** Number of callers from which those with a full allowance are deleted. */
const CLEANUP_SIZE = 10_000;

/** Token bucket for each caller. */
export class Allowance {
  /** Remaining tokens by caller, and when they were counted. */
  private readonly callers = new Map<string | number, { left: number; at: number }>();
  private nextCleanup = CLEANUP_SIZE;

  constructor(
    private readonly rate: Rate,
    private readonly now: () => number,
  ) {}

  /** Takes a token. Returns false if none is left. */
  take(caller: string | number): boolean {
    const now = this.now();
    const left = this.leftTo(caller, now);
    if (left < 1) return false;
    this.callers.set(caller, { left: left - 1, at: now });
    if (this.callers.size > this.nextCleanup) this.cleanUp(now);
    return true;
  }

  private leftTo(caller: string | number, now: number): number {
    const before = this.callers.get(caller);
    if (!before) return this.rate.atOnce;
    const gained = (Math.max(0, now - before.at) / 1000) * this.rate.perSecond;
    return Math.min(this.rate.atOnce, before.left + gained);
  }

  private cleanUp(now: number): void {
    for (const caller of this.callers.keys()) {
      if (this.leftTo(caller, now) >= this.rate.atOnce) this.callers.delete(caller);
    }
    this.nextCleanup = Math.max(CLEANUP_SIZE, this.callers.size * 2);
  }
}
