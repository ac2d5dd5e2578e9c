/** ms after which calm grows dull. */
const DULL = 20_000;

/** Adds up calm that lasts too long. Times are ms. */
export class Calm {
  dull = 0;
  private since = 0;

  begin(now: number): void {
    this.since = now;
  }

  end(now: number): void {
    if (now - this.since > DULL) this.dull += now - this.since;
    this.begin(now);
  }
}
