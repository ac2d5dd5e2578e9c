import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { Match } from "../../world/Match.ts";

/** ms that are left when the player is told what is at stake, and for which each text is shown. */
const LAST = 60_000;
const READING_TIME = 6000;

export interface DawnTexts {
  lastMinute: string;
  dawn: string;
}

/** Ends a match at dawn. It runs from the first moment of play. */
export class TimeLimit {
  isOver = false;
  private runs = false;

  constructor(
    private readonly match: Match,
    private readonly ms: number,
    private readonly texts: DawnTexts,
    private readonly onOver: () => void,
  ) {}

  /** Called whenever play goes on; only the first time counts. */
  start(): void {
    if (this.runs || !this.ms) return;
    this.runs = true;
    matchTimer.once(this.ms - LAST, this, () => this.tell(this.texts.lastMinute));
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
