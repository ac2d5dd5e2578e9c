import { matchTimer } from "../../engine/time/matchTimer.ts";

const never = new Promise<never>(() => {});

/** Waits of a series of lessons. After its end, none of them resolves any more. */
export class Course {
  private hasEnded = false;

  wait(ms: number): Promise<void> {
    return this.hasEnded ? never : matchTimer.wait(ms, this);
  }

  /** Resolves in the first tick in which the condition is true. */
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

  /** Resolves after a transition of the screens. */
  async after(transition: Promise<void>): Promise<void> {
    await transition;
    await this.wait(0);
  }

  end(): void {
    this.hasEnded = true;
    matchTimer.clearAll(this);
  }
}
