import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { Match } from "../../world/Match.ts";

/** ms */
const READING_TIME = 4000;
const PAUSE = 1500;
/** ms after which what is urgent may take the place of other words. */
const GLANCE = 1500;

/** What beginners are told on a hunt: one thing at a time, and only while it is true. */
export class Advice {
  private saidAt = -Infinity;

  constructor(private readonly match: Match) {}

  /** Whether the last words have been read, or may be interrupted. */
  isOver(isUrgent = false): boolean {
    return matchTimer.now - this.saidAt >= (isUrgent ? GLANCE : READING_TIME + PAUSE);
  }

  say(text: string, isTrue?: () => boolean): void {
    this.saidAt = matchTimer.now;
    this.match.gameViewMgr.setTipsLimitTime(true, text, READING_TIME, isTrue);
  }
}
