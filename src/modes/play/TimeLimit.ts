import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { Match } from "../../world/Match.ts";

/** Rest of the time at which the player is warned, in ms. */
const WARNING_TIME = 60_000;
/** Time for which each text is shown, in ms. */
const READING_TIME = 6000;

export interface DawnTexts {
  lastMinute: string;
  dawn: string;
}

/** Ends a match at dawn. The time begins with the start of play. */
export class TimeLimit {
  isOver = false;
  private runs = false;

  constructor(
    private readonly match: Match,
    private readonly ms: number,
    private readonly texts: DawnTexts,
    private readonly onOver: () => void,
  ) {}

  /** Only the first call counts. */
  start(): void {
    if (this.runs || !this.ms) return;
    this.runs = true;
    matchTimer.once(this.ms - WARNING_TIME, this, () => this.tell(this.texts.lastMinute));
    matchTimer.once(this.ms, this, this.end);
  }

  private end(): void {
    this.isOver = true;
    this.onOver();
    this.tell(this.texts.dawn);
  }

  private tell(text: string): void {
    this.match.gameViewMgr.setTipsLimitTime(true, text, READING_TIME);
  }
}
