import { assign } from "../engine/base/assign.ts";
import { Label } from "../engine/stage/Label.ts";
import { Picture } from "../engine/stage/Picture.ts";
import { View } from "../engine/stage/View.ts";
import { Ease } from "../engine/time/Ease.ts";
import { tweens } from "../engine/time/tweens.ts";
import { popInEase } from "./popInEase.ts";

const BAR_SIZE = { width: 750, height: 94 };
/** Width on each side of the text in which the bar fades, in pixels. */
const TEXT_MARGIN = 100;
const HOLD_TIME = 1000; // ms
const FADE_TIME = 1000; // ms

/** A short message on a bar. Create it with `createView`. */
export class FloatTip extends View {
  readonly bg = new Picture();
  private label = new Label();

  get text(): string {
    return this.label.text;
  }

  set text(text: string) {
    this.label.text = text;
  }

  /** Pops up, stays for `hold` ms, then fades out. */
  play(onDone?: () => void, _unused?: unknown, hold = HOLD_TIME): void {
    this.scaleX = this.scaleY = 0.8;
    this.alpha = 1;
    this.bg.width = Math.min(BAR_SIZE.width, this.label.textWidth + 2 * TEXT_MARGIN);
    tweens.to<FloatTip>(this, { scaleX: 1, scaleY: 1 }, 200, { ease: popInEase });
    tweens.to<FloatTip>(this, { alpha: 0 }, FADE_TIME, { ease: Ease.backOut, delay: hold || HOLD_TIME, onDone });
  }

  protected override createChildren(): void {
    assign<FloatTip>(this, BAR_SIZE);
    assign(this.bg, { ...BAR_SIZE, skin: "game/tip_bar.png", sizeGrid: "0,120,0,120", centerX: 0 });
    assign(this.label, {
      ...BAR_SIZE,
      fontSize: 34,
      bold: true,
      color: "#fefd61",
      stroke: 3,
      strokeColor: "#1c1408",
      align: "center",
      valign: "middle",
    });
    this.addChild(this.bg);
    this.addChild(this.label);
  }
}
