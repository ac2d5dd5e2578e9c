import type { Label } from "../../../engine/stage/Label.ts";
import type { Node2D } from "../../../engine/stage/Node2D.ts";
import type { View } from "../../../engine/stage/View.ts";
import type { ViewClass } from "../../../engine/stage/ViewClass.ts";
import { timer } from "../../../engine/time/timer.ts";
import type { Tween } from "../../../engine/time/TweenQueue.ts";
import { tweens } from "../../../engine/time/tweens.ts";
import { drawPie, type PieShape } from "../drawPie.ts";

export interface CoolDownParts extends View {
  /** Dark cover and the sprite that masks it. */
  skillMask: Node2D;
  maskSp: Node2D;
  time_txt: Label;
}

/** Mixin that shows a cool-down: a dark cover that recedes clockwise from twelve o'clock, and the seconds left. */
export function withCoolDown<Layout extends ViewClass<CoolDownParts>>(Layout: Layout, pie: PieShape) {
  return class Resting extends Layout {
    /** Game time of the last use in ms. */
    lastUseTime = -Infinity;
    /** Length of the cool-down in ms. */
    coolTime = 3000;
    /** Uncovered part in degrees. */
    curAngle = 0;
    tw: Tween | undefined;

    playProAni(): void {
      this.clearTw();
      this.curAngle = 0;
      this.showRest();
      const onDone = () => this.hideRest();
      this.tw = tweens.to<Resting>(this, { curAngle: 360 }, this.coolTime, { onStep: () => this.showRest(), onDone });
      this.time_txt.visible = this.skillMask.visible = true;
    }

    clearTw(): void {
      if (this.tw) tweens.stop(this.tw);
      this.tw = undefined;
    }

    drawMaskSp(): void {
      drawPie(this.maskSp, pie, this.curAngle, 360);
    }

    updateTimeTxt(): void {
      const left = this.coolTime - (timer.now - this.lastUseTime);
      this.time_txt.text = `${(Math.abs(left) / 1000).toFixed(1)}s`;
    }

    protected hideRest(): void {
      this.clearTw();
      this.time_txt.visible = this.skillMask.visible = false;
    }

    protected override onDestroy(): void {
      super.onDestroy();
      this.clearTw();
    }

    private showRest(): void {
      this.drawMaskSp();
      this.updateTimeTxt();
    }
  };
}
