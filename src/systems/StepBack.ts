import { matchTimer } from "../engine/time/matchTimer.ts";

/** Longest time of a step back, in ms. */
const MAX_DURATION = 1500;

/** Step back of a catcher whose prey is too close to be struck. It steps back once before each blow. */
export class StepBack {
  /** ms of the match's clock at which the step ends; undefined before it begins. */
  private end: number | undefined;

  /** Whether it has stepped back, and now strikes from any distance. */
  get isOver(): boolean {
    return this.end !== undefined && matchTimer.now >= this.end;
  }

  /**
   * Begins when the prey is too close, and ends when it is far enough away. Returns whether the catcher steps back now.
   */
  update(isTooClose: boolean, isFarEnough: boolean): boolean {
    if (isTooClose) this.end ??= matchTimer.now + MAX_DURATION;
    if (isFarEnough && this.end !== undefined) this.end = Math.min(this.end, matchTimer.now);
    return this.end !== undefined && !this.isOver;
  }

  /** Allows another step after a blow. */
  renew(): void {
    this.end = undefined;
  }
}
