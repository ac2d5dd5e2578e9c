import { timer } from "../../engine/time/timer.ts";

/** ms for which a press waits: for who reels, until it stands; for who still strikes, only if that is soon over. */
export const PATIENCE = { reeling: 2000, striking: 1000 } as const;

/** Asks again, tick after tick, while the answer to a press is that it may be done in a moment. */
export class PatientPress {
  /** ms */
  limit: number = PATIENCE.reeling;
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
    this.until = timer.now + this.limit;
    if (!isWaiting) this.look();
  }

  private look(): void {
    const isDone = this.ask();
    if (isDone === undefined && this.isWaiting) return timer.frameOnce(1, this, this.look);
    this.until = -Infinity;
    this.answer(isDone ?? false);
  }
}
