/** How much somebody may do: so many times at once, and then so many times a second. */
export interface Rate {
  atOnce: number;
  perSecond: number;
}

/** How many callers are remembered before those who have their full allowance again are forgotten. */
const MANY = 10_000;

/** Counts what each caller does. */
export class Allowance {
  /** By caller: what is left, and since when. */
  private readonly callers = new Map<string | number, { left: number; at: number }>();
  private watched = MANY;

  constructor(
    private readonly rate: Rate,
    private readonly now: () => number,
  ) {}

  /** False: the caller has used up the allowance. */
  take(caller: string | number): boolean {
    const now = this.now();
    const left = this.leftTo(caller, now);
    if (left < 1) return false;
    this.callers.set(caller, { left: left - 1, at: now });
    if (this.callers.size > this.watched) this.forget(now);
    return true;
  }

  private leftTo(caller: string | number, now: number): number {
    const before = this.callers.get(caller);
    if (!before) return this.rate.atOnce;
    const gained = (Math.max(0, now - before.at) / 1000) * this.rate.perSecond;
    return Math.min(this.rate.atOnce, before.left + gained);
  }

  private forget(now: number): void {
    for (const caller of this.callers.keys()) {
      if (this.leftTo(caller, now) >= this.rate.atOnce) this.callers.delete(caller);
    }
    this.watched = Math.max(MANY, this.callers.size * 2);
  }
}
