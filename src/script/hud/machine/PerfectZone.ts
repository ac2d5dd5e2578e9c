/** Section of a ring in degrees. It may cross 0. */
export class PerfectZone {
  readonly start: number;
  readonly end: number;

  constructor(centre: number, width: number) {
    this.start = centre - width / 2;
    this.end = centre + width / 2;
  }

  holds(angle: number): boolean {
    return (((angle - this.start) % 360) + 360) % 360 <= this.end - this.start;
  }
}
