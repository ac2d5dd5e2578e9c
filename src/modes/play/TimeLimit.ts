import { matchTimer } from "../../engine/time/matchTimer.ts";
import { announce } from "../../framework/match/announce.ts";
import type { Match } from "../../world/Match.ts";

/** ms that are left when the player is told. */
const LAST = 60_000;
const WARNING = "距离天亮只剩最后一分钟！";
const DAWN = "天亮了！";

/** Ends a match at dawn. It runs from the first moment of play. */
export class TimeLimit {
  isOver = false;
  private runs = false;

  constructor(
    private readonly match: Match,
    private readonly ms: number,
    private readonly onOver: () => void,
  ) {}

  /** Called whenever play goes on; only the first time counts. */
  start(): void {
    if (this.runs || !this.ms) return;
    this.runs = true;
    matchTimer.once(this.ms - LAST, this, () => this.tell(WARNING));
    matchTimer.once(this.ms, this, this.end);
  }

  private end(): void {
    this.isOver = true;
    this.tell(DAWN);
    this.onOver();
  }

  private tell(desc: string): void {
    announce(this.match, { headType: 1, desc });
  }
}
