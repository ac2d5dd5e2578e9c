import { timer } from "../../../engine/time/timer.ts";

/** ms for which a press waits: who reels stands again, and who strikes is free again. */
const PATIENCE = 2000;

/** Asks again, tick after tick, while the answer to a press is that it may be done in a moment. */
export class PatientPress {
  private until = -Infinity;

  /** `answer` hears once whether it was done. */
  constructor(
    private readonly ask: () => boolean | undefined,
    private readonly answer: (isDone: boolean) => void = () => {},
  ) {}

  get isWaiting(): boolean {
    return timer.now < this.until;
  }

  /** Who waits already waits longer. */
  press(): void {
    const { isWaiting } = this;
    this.until = timer.now + PATIENCE;
    if (!isWaiting) this.look();
  }

  private look(): void {
    const isDone = this.ask();
    if (isDone === undefined && this.isWaiting) return timer.frameOnce(1, this, this.look);
    this.until = -Infinity;
    this.answer(isDone ?? false);
  }
}
