import { matchTimer } from "../engine/time/matchTimer.ts";

/** ms */
const LONGEST = 1500;

/** A catcher backs off from prey that stands too close to strike, but once before each blow: then it strikes all the same. */
export class StepBack {
  /** ms of the match's clock; undefined as long as it may still back off. */
  private end: number | undefined;

  /** It has backed off, and strikes from wherever it stands. */
  get isOver(): boolean {
    return this.end !== undefined && matchTimer.now >= this.end;
  }

  /** Begins when the prey is too close, and ends when it no longer is. Answers whether the catcher backs off now. */
  goesOn(isTooClose: boolean, isFarEnough: boolean): boolean {
    if (isTooClose) this.end ??= matchTimer.now + LONGEST;
    if (isFarEnough && this.end !== undefined) this.end = Math.min(this.end, matchTimer.now);
    return this.end !== undefined && !this.isOver;
  }

  /** It has struck. */
  renew(): void {
    this.end = undefined;
  }
}
