import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { Match } from "../../world/Match.ts";
import { SteadyWords } from "../play/SteadyWords.ts";

/** ms */
const READING_TIME = 4000;
const PAUSE = 1500;
/** ms after which what is urgent may take the place of other words. */
const GLANCE = 1500;
/** ms after which an order takes the place of other words. */
const WORDS = 2500;
/** ms for which an order may change again before anybody reads it. */
const WAVER = 250;
/** ms: longer than anybody lies there. */
const AS_LONG_AS_TRUE = 120_000;
/** ms between two remarks, and for which one is read. */
const NEXT = 200;
const REMARK = 400;

/** What beginners are told on a hunt: one thing at a time, and only while it is true. */
export class Advice {
  private saidAt = -Infinity;
  /** What has to be done until something else has, and whether it can be read at the moment. */
  private order: string | undefined;
  private orderedAt = -Infinity;
  private isOrderShown = false;
  /** When another order may stand there. */
  private freeAt = -Infinity;
  /** When the next remark may be made. */
  private remarkAt = -Infinity;
  private readonly remarks = new SteadyWords();
  private wasUrgent = false;
  /** Whether what stands there still is. */
  private isTrue = () => true;

  constructor(private readonly match: Match) {}

  /** Whether the last words have been read, or may be interrupted. */
  isOver(isUrgent = false): boolean {
    const isFree = isUrgent || !this.order;
    return isFree && matchTimer.now - this.saidAt >= (isUrgent ? GLANCE : READING_TIME + PAUSE);
  }

  say(text: string, isTrue?: () => boolean): void {
    this.isOrderShown = false;
    this.show(text, READING_TIME, isTrue);
    this.freeAt = this.saidAt + WORDS;
  }

  /** It stays until there is another order, or none. Called again and again; what has just been said is read first. */
  keep(order: string | undefined): void {
    const { now } = matchTimer;
    if (order !== this.order) [this.order, this.orderedAt, this.isOrderShown] = [order, now, false];
    if (!order || this.isOrderShown || now - this.orderedAt < WAVER || (now < this.freeAt && this.isTrue())) return;
    this.isOrderShown = true;
    this.show(order, AS_LONG_AS_TRUE, () => this.order === order);
    this.freeAt = this.saidAt + GLANCE;
  }

  /** What changes all the time, and is read while there is nothing else to say, or soon. Called again and again. */
  remark(remark: string | undefined, isUrgent = false): void {
    const { now } = matchTimer;
    // Who has turned to the light needn't read on that he should.
    if (this.wasUrgent && !isUrgent) this.remarks.forget();
    this.wasUrgent = isUrgent;
    const text = this.remarks.read(remark);
    if (!text || this.order || now < this.remarkAt || now - this.saidAt < (isUrgent ? GLANCE : READING_TIME)) return;
    this.remarkAt = now + NEXT;
    this.match.gameViewMgr.setTipsLimitTime(true, text, REMARK);
  }

  private show(text: string, ms: number, isTrue = () => true): void {
    [this.saidAt, this.isTrue] = [matchTimer.now, isTrue];
    this.match.gameViewMgr.setTipsLimitTime(true, text, ms, isTrue);
  }
}
