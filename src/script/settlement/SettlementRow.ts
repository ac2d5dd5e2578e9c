/*
 * Fills one prepared row of the results and animates it. The constructor writes the name and
 * picture, adds the badges and starts the turning ring; `enter` later slides the row in and counts
 * its score up from the "+0" written before. Timers are registered under the view, not the row, so
 * they are cleared together with the view's others.
 */
import type { Label } from "../../engine/stage/Label.ts";
import type { Node2D } from "../../engine/stage/Node2D.ts";
import type { Picture } from "../../engine/stage/Picture.ts";
import { timer } from "../../engine/time/timer.ts";
import { tweens } from "../../engine/time/tweens.ts";
import type { Score } from "../../modes/result/scoreMatch.ts";
import type { FinishViewUI } from "../../ui/view/FinishViewUI.ts";
import { SettlementRewardBubble } from "./SettlementRewardBubble.ts";

/** Row from 1 to 5. */
export type Place = 1 | 2 | 3 | 4 | 5;

/** ms between two rows. */
const ROW_DELAY = 200;
/** Pixels. */
const BADGE_X = { first: 16, step: 82 };
/** Degrees per second. */
const RING_SPEED = 33;
const CATCHER_COLOUR = "#ff5c5c";

/** Points per tick while a score counts up. */
const paceOf = (score: number): number => (score < 500 ? 4 : score < 1000 ? 5 : 8);

/** Row of the results: a participant with score and badges. */
export class SettlementRow {
  readonly score: number;
  private readonly row: Node2D;
  private readonly label: Label;

  constructor(
    private readonly view: FinishViewUI,
    readonly place: Place,
    who: { userName: string; roleImage: string },
    { score, badges }: Score,
  ) {
    // The fifth row stands in a box of its own, apart from the other four.
    const box = place === 5 ? view.box_bossInfo : view.box_humanInfo;
    this.row = box.getChildByName(`Player${place}`)!;
    this.score = score;
    this.label = this.row.getChildByName<Label>("allScore")!;
    this.label.text = "+0";
    this.row.getChildByName<Picture>("imgRole")!.skin = who.roleImage;
    this.row.getChildByName<Label>("userName")!.text = who.userName;
    for (const [index, badge] of badges.entries()) {
      const bubble = view[`badgeBox${place}`].addChild(new SettlementRewardBubble(badge));
      // Badges stand at 16, 98, 180 and so on.
      bubble.x = BADGE_X.first + BADGE_X.step * index;
    }
    // Multiplied by the time since the last frame, so the speed doesn't depend on the frame rate:
    // a frame of 20 ms turns the ring by 0.66 degrees.
    timer.frameLoop(1, view, () => (view[`iconbg${place}`].rotation += (RING_SPEED * timer.delta) / 1000));
  }

  paintAsCatcher(): void {
    this.label.color = this.row.getChildByName<Label>("userName")!.color = CATCHER_COLOUR;
  }

  /** Slides in from the right and counts the score up. */
  async enter(): Promise<void> {
    const { row, view, label, score } = this;
    // The resting place must be read before the row is moved aside, as it is the target of the
    // slide.
    const { x } = row;
    row.x += row.width;
    tweens.to(row, { x }, ROW_DELAY * this.place);
    // As long as the slide, so counting starts when the row has arrived: 200 ms for the first row,
    // 1000 ms for the fifth.
    await timer.wait(ROW_DELAY * this.place, view);
    for (let shown = 0; shown < score;) {
      // The last step is cut to end exactly on the score: 503 goes up by 5 to 500, then to 503. A
      // score of 0 skips the loop and keeps "+0".
      shown = Math.min(score, shown + paceOf(score));
      label.text = `+${shown}`;
      await timer.waitFrames(1, view);
    }
  }
}
