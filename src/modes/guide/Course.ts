import { matchTimer } from "../../engine/time/matchTimer.ts";

const never = new Promise<never>(() => {});

/** One run through lessons. Once it has ended, none of its waits answers any more: what they led to never happens. */
export class Course {
  private hasEnded = false;

  wait(ms: number): Promise<void> {
    return this.hasEnded ? never : matchTimer.wait(ms, this);
  }

  /** Looks in each tick. */
  until(isSo: () => boolean): Promise<void> {
    if (this.hasEnded) return never;
    return new Promise((resolve) => {
      const look = () => {
        if (!isSo()) return;
        matchTimer.clear(this, look);
        resolve();
      };
      matchTimer.frameLoop(1, this, look);
    });
  }

  /** Ends with a transition of the screens, unless the course has ended by then. */
  async after(transition: Promise<void>): Promise<void> {
    await transition;
    await this.wait(0);
  }

  end(): void {
    this.hasEnded = true;
    matchTimer.clearAll(this);
  }
}
