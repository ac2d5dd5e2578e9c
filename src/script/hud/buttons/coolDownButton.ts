import { AppConfig } from "../../../core/AppConfig.ts";
import { CommonUtils } from "../../../core/CommonUtils.ts";
import { SoundMgr } from "../../../core/SoundMgr.ts";
import type { Node2D } from "../../../engine/stage/Node2D.ts";
import type { ViewClass } from "../../../engine/stage/ViewClass.ts";
import { timer } from "../../../engine/time/timer.ts";
import type { PieShape } from "../drawPie.ts";
import { shakeHead } from "./shakeHead.ts";
import { type CoolDownParts, withCoolDown } from "./withCoolDown.ts";

interface ButtonParts extends CoolDownParts {
  btn: Node2D;
}

interface Settings {
  pie: PieShape;
  sound?: string;
  /** Keeps its cool-down when the debug switch turns cool-downs off. */
  alwaysRests?: boolean;
}

/** Opacity while the player is busy. */
const BUSY_ALPHA = 0.5;

/** Mixin for a button with a cool-down. The button shakes when a press is refused. */
export function coolDownButton<Layout extends ViewClass<ButtonParts>>(
  Layout: Layout,
  { pie, sound = "clickGeneral", alwaysRests = false }: Settings,
) {
  return class CoolDownButton extends withCoolDown(Layout, pie) {
    /** Returns whether the action has begun; only then the cool-down starts. */
    clickEvent: (() => boolean) | undefined;
    coolTimeClickEvent: (() => void) | undefined;

    /** `coolTime`: ms. There is no other debounce. */
    bindClick(handler: () => boolean, coolTime: number): void {
      this.clickEvent = handler;
      this.coolTime = coolTime;
      CommonUtils.addClickNoSound(this, () => this.onClick(), this, false, 0);
    }

    /** The handler is called for presses during the cool-down. */
    bindInCoolTimeClick(handler: () => void): void {
      this.coolTimeClickEvent = handler;
    }

    removeClick(): void {
      this.offAll();
    }

    showBtn(show: boolean): void {
      this.visible = show;
    }

    /** Shows that presses are refused because the player is busy. */
    dim(isBusy: boolean): void {
      this.btn.alpha = isBusy ? BUSY_ALPHA : 1;
    }

    /** Hides the button, ends its cool-down and removes its handlers. */
    resetBtnState(): void {
      this.dim(false);
      this.lastUseTime = -Infinity;
      this.clickEvent = this.coolTimeClickEvent = undefined;
      this.curAngle = 0;
      this.hideRest();
      this.showBtn(false);
    }

    onClick(): void {
      if (this.isResting) {
        this.coolTimeClickEvent?.();
        return shakeHead(this.btn);
      }
      SoundMgr.instance.playSoundByName(sound);
      if (!this.clickEvent?.()) return shakeHead(this.btn);
      this.lastUseTime = timer.now;
      this.playProAni();
    }

    get isResting(): boolean {
      const isFree = AppConfig.debug_notSkillCd && !alwaysRests;
      return !isFree && timer.now - this.lastUseTime < this.coolTime;
    }
  };
}
