/** A number that glides to its aim and never swings beyond it: a critically damped spring. */
export class Glide {
  /** In a tick. */
  private speed = 0;

  /** `haste`: how quickly it gets there, as a share of a tick. */
  constructor(public value: number, private readonly haste: number) {}

  /** Called in each tick. `most`: how far it goes in one. */
  to(aim: number, haste = this.haste, most = Infinity): number {
    this.speed += haste * haste * (aim - this.value) - 2 * haste * this.speed;
    this.speed = Math.max(-most, Math.min(most, this.speed));
    return (this.value += this.speed);
  }

  /** Stands there at once. */
  set(value: number): void {
    this.value = value;
    this.speed = 0;
  }

  /** What it measures is counted from elsewhere now: neither speed nor place change. */
  shift(by: number): void {
    this.value += by;
  }
}
