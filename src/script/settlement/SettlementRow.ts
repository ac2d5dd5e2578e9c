import type { Label } from "../../engine/stage/Label.ts";
import type { Node2D } from "../../engine/stage/Node2D.ts";
import type { Picture } from "../../engine/stage/Picture.ts";
import { timer } from "../../engine/time/timer.ts";
import { tweens } from "../../engine/time/tweens.ts";
import type { Score } from "../../modes/result/scoreMatch.ts";
import type { FinishViewUI } from "../../ui/view/FinishViewUI.ts";
import { SettlementRewardBubble } from "./SettlementRewardBubble.ts";

/** From 1 to 5. */
export type Place = 1 | 2 | 3 | 4 | 5;

/** ms by which each row comes later than the one above it. */
const LATER = 200;
/** Pixels from the box' edge to the first badge, and from badge to badge. */
const BADGE = { first: 16, step: 82 };
/** Degrees a second. */
const TURN = 33;
const CATCHER_COLOUR = "#ff5c5c";

/** What a row counts up by in a tick: large scores run faster. */
const paceOf = (score: number): number => (score < 500 ? 4 : score < 1000 ? 5 : 8);

/** One of those who took part: who it was, and the points and badges it got. */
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
    const box = place === 5 ? view.box_bossInfo : view.box_humanInfo;
    this.row = box.getChildByName(`Player${place}`)!;
    this.score = score;
    this.label = this.row.getChildByName<Label>("allScore")!;
    this.label.text = "+0";
    this.row.getChildByName<Picture>("imgRole")!.skin = who.roleImage;
    this.row.getChildByName<Label>("userName")!.text = who.userName;
    for (const [index, badge] of badges.entries()) {
      const bubble = view[`badgeBox${place}`].addChild(new SettlementRewardBubble(badge));
      bubble.x = BADGE.first + BADGE.step * index;
    }
    timer.frameLoop(1, view, () => (view[`iconbg${place}`].rotation += (TURN * timer.delta) / 1000));
  }

  paintAsCatcher(): void {
    this.label.color = this.row.getChildByName<Label>("userName")!.color = CATCHER_COLOUR;
  }

  /** Slides in from the right and counts its points. */
  async enter(): Promise<void> {
    const { row, view, label, score } = this;
    const { x } = row;
    row.x += row.width;
    tweens.to(row, { x }, LATER * this.place);
    await timer.wait(LATER * this.place, view);
    for (let shown = 0; shown < score; ) {
      shown = Math.min(score, shown + paceOf(score));
      label.text = `+${shown}`;
      await timer.waitFrames(1, view);
    }
  }
}
