/** Share of the speed that remains after a millisecond. */
const FRICTION = 0.9965;
/** Lower speeds count as 0, in pixels per ms. */
const MIN_SPEED = 0.02;
/** Share of the finger's movement that the content follows beyond its ends. */
const ELASTICITY = 0.4;
/** Share of the overshoot that remains after a millisecond. */
const SPRING_BACK = 0.988;
/** Time before the release that counts for a flick, in ms. */
const FLICK_TIME = 90;

/** Scroll position in one direction, with inertia and elastic ends. */
export class ScrollAxis {
  value = 0;
  max = 0;
  elastic = false;
  private speed = 0;
  private dragDistance = 0;
  private dragStart = 0;
  private trail: { time: number; at: number }[] = [];

  get overshoot(): number {
    return this.value - Math.min(Math.max(this.value, 0), this.max);
  }

  get moving(): boolean {
    return this.speed !== 0 || this.overshoot !== 0;
  }

  stop(): void {
    this.speed = 0;
  }

  grab(time: number): void {
    this.speed = 0;
    this.dragStart = this.value;
    this.dragDistance = 0;
    this.trail = [{ time, at: 0 }];
  }

  /** `distance`: since `grab`. */
  drag(distance: number, time: number): void {
    this.dragDistance = distance;
    this.trail.push({ time, at: distance });
    this.value = this.dragStart + distance;
    this.value -= this.overshoot * (this.elastic ? 1 - ELASTICITY : 1);
  }

  release(time: number): void {
    const start = this.trail.find((point) => time - point.time <= FLICK_TIME);
    const passed = start ? time - start.time : 0;
    this.speed = passed > 0 && !this.overshoot ? (this.dragDistance - start!.at) / passed : 0;
    if (Math.abs(this.speed) < MIN_SPEED) this.speed = 0;
  }

  /** Continues the movement after the release. */
  advance(ms: number): void {
    if (this.overshoot) {
      const left = this.overshoot * SPRING_BACK ** ms;
      this.value -= Math.abs(left) < 0.5 ? this.overshoot : this.overshoot - left;
      this.speed = 0;
      return;
    }
    this.value += this.speed * ms;
    this.speed *= FRICTION ** ms;
    if (this.overshoot && !this.elastic) this.value -= this.overshoot;
    const stopped = Math.abs(this.speed) < MIN_SPEED || (!this.elastic && (this.value <= 0 || this.value >= this.max));
    if (stopped) this.speed = 0;
  }
}
