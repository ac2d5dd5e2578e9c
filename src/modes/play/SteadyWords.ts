import { matchTimer } from "../../engine/time/matchTimer.ts";

/** ms for which other words must be true before anybody reads them. */
const WAVER = 600;

/** Keeps what is told again and again from flickering between two texts. The number in a text changes at once. */
export class SteadyWords {
  private text: string | undefined;
  private words = "";
  private next = "";
  private nextSince = 0;
  /** Who reads nothing for as long begins anew. */
  private readAt = -Infinity;

  /** What stood there has been done: other words may come at once. */
  forget(): void {
    this.readAt = -Infinity;
  }

  /** What is read now, of what would be true. */
  read(text: string | undefined): string | undefined {
    const words = text?.replace(/\d+/, "") ?? "";
    if (words !== this.next) [this.next, this.nextSince] = [words, matchTimer.now];
    const isNew = matchTimer.now - this.readAt > WAVER;
    this.readAt = matchTimer.now;
    const isSteady = isNew || words === this.words || !words || matchTimer.now - this.nextSince >= WAVER;
    if (isSteady) [this.text, this.words] = [text, words];
    return this.text;
  }
}
