/** How much of its speed a thrown content keeps after a millisecond. */
const FRICTION = 0.9965;
/** Slower than this it stands still; pixels for each ms. */
const STILL = 0.02;
/** Beyond the ends the content follows the finger at this share. */
const RESISTANCE = 0.4;
/** How much of the way back from beyond the end is left after a millisecond. */
const SPRING = 0.988;
/** ms: an older movement no longer counts as a throw. */
const MEMORY = 90;

/** One direction of scrolling: dragged, thrown, sprung back. */
export class ScrollAxis {
  value = 0;
  max = 0;
  elastic = false;
  private speed = 0;
  private dragged = 0;
  private dragStart = 0;
  private trail: { time: number; at: number }[] = [];

  get beyond(): number {
    return this.value - Math.min(Math.max(this.value, 0), this.max);
  }

  get moving(): boolean {
    return this.speed !== 0 || this.beyond !== 0;
  }

  stop(): void {
    this.speed = 0;
  }

  grab(time: number): void {
    this.speed = 0;
    this.dragStart = this.value;
    this.dragged = 0;
    this.trail = [{ time, at: 0 }];
  }

  /** `distance`: since the grab. */
  drag(distance: number, time: number): void {
    this.dragged = distance;
    this.trail.push({ time, at: distance });
    this.value = this.dragStart + distance;
    this.value -= this.beyond * (this.elastic ? 1 - RESISTANCE : 1);
  }

  release(time: number): void {
    const start = this.trail.find((point) => time - point.time <= MEMORY);
    const passed = start ? time - start.time : 0;
    this.speed = passed > 0 && !this.beyond ? (this.dragged - start!.at) / passed : 0;
    if (Math.abs(this.speed) < STILL) this.speed = 0;
  }

  /** Runs on by itself for this many ms. */
  run(ms: number): void {
    if (this.beyond) {
      const left = this.beyond * SPRING ** ms;
      this.value -= Math.abs(left) < 0.5 ? this.beyond : this.beyond - left;
      this.speed = 0;
      return;
    }
    this.value += this.speed * ms;
    this.speed *= FRICTION ** ms;
    if (this.beyond && !this.elastic) this.value -= this.beyond;
    const stopped = Math.abs(this.speed) < STILL || (!this.elastic && (this.value <= 0 || this.value >= this.max));
    if (stopped) this.speed = 0;
  }
}
