/*
 * Builds a small badge picture with its count in the corner and a bubble with its name on top. The
 * bubble is visible from the start and hidden by a timer. Pressing shows it again, and letting go
 * or leaving the badge starts the shorter timer. Timers are registered under the badge itself, so
 * destroying it can clear them all.
 */
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { Folder } from "../../core/Folder.ts";
import { assign } from "../../engine/base/assign.ts";
import { Label } from "../../engine/stage/Label.ts";
import { Node2D } from "../../engine/stage/Node2D.ts";
import { Picture } from "../../engine/stage/Picture.ts";
import { timer } from "../../engine/time/timer.ts";
import type { EarnedBadge } from "../../modes/result/earnedBadges.ts";

/**
 * Any other value of `object` gets the catcher's look.
 */
const HIDER_BADGE = 2;
const looks = {
  hider: { name: "#f9ff59", count: "#f2ecd8", floor: "settlement_floor_4.png" },
  catcher: { name: "#ff5c5c", count: "#ff5c5c", floor: "settlement_floor_5.png" },
};
/** Size in pixels before scaling. */
const BADGE_WIDTH = 150;
/**
 * With the scale below, a badge takes up 45 × 39.9 pixels.
 */
const BADGE_HEIGHT = 133;
const BADGE_SCALE = 0.3;
/** ms for which the name is visible at first, and after a touch. */
const FIRST_NAME_TIME = 3000;
const NAME_TIME = 1500;

/** Badge in a row of the results. Its name appears for a while, and after a touch. */
export class SettlementRewardBubble extends Picture {
  /**
   * Holds the name and its background, so that one flag hides both while the count stays visible.
   */
  private readonly bubble = new Node2D();

  constructor({ id, count }: EarnedBadge) {
    super();
    // An id without a row in the table makes this line throw.
    const { badgeIcon, badgeText, object } = ConfigMgr.instance.getbadageCfg()[id];
    const look = object === HIDER_BADGE ? looks.hider : looks.catcher;
    this.skin = Folder.commercializeIV + badgeIcon;
    assign<SettlementRewardBubble>(this, {
      width: BADGE_WIDTH,
      height: BADGE_HEIGHT,
      scaleX: BADGE_SCALE,
      scaleY: BADGE_SCALE,
    });
    const floor = assign(new Picture(), { skin: Folder.goods + look.floor, left: 0, right: 0, top: 0, bottom: 0 });
    const name = assign(new Label(), { text: badgeText, fontSize: 20, color: look.name, centerX: 0, centerY: -2.5 });
    // 3.5 nearly undoes the badge's own scale: 3.5 × 0.3 = 1.05, so the bubble appears about 68 ×
    // 40 pixels large.
    assign(this.bubble, { width: 65, height: 38, scaleX: 3.5, scaleY: 3.5, centerX: 0, centerY: 0, zOrder: 1 });
    this.bubble.addChild(floor);
    this.bubble.addChild(name);
    this.addChild(this.bubble);
    this.addChild(assign(new Label(), { text: `×${count}`, fontSize: 50, color: look.count, right: -50, bottom: -15 }));
    this.on("mousedown", this, () => this.showText(true));
    // A pointer that slides off before it is released must start the timer too, or the name could
    // stay.
    for (const event of ["mouseup", "mouseout"]) this.on(event, this, this.hideSoon, [NAME_TIME]);
    this.hideSoon(FIRST_NAME_TIME);
  }

  protected override onDestroyed(): void {
    super.onDestroyed();
    // A pending timer would otherwise still call `showText` on a destroyed badge.
    timer.clearAll(this);
  }

  private hideSoon(ms: number): void {
    timer.once(ms, this, this.showText, [false]);
  }

  private showText(show: boolean): void {
    this.bubble.visible = show;
  }
}
