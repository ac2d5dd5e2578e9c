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
  /** Rests even when skills have no cool-down. */
  alwaysRests?: boolean;
}

/** Opacity while its owner is busy. */
const DIM = 0.5;

/** Makes a button of a layout that rests after each use. It shakes its head when nothing comes of a press. */
export function coolDownButton<Layout extends ViewClass<ButtonParts>>(
  Layout: Layout,
  { pie, sound = "clickGeneral", alwaysRests = false }: Settings,
) {
  return class CoolDownButton extends withCoolDown(Layout, pie) {
    /** Answers whether the action has begun: only then the button rests. */
    clickEvent: (() => boolean) | undefined;
    coolTimeClickEvent: (() => void) | undefined;

    /** The cool-down alone decides how soon a press counts again. */
    bindClick(handler: () => boolean, coolTime: number): void {
      this.clickEvent = handler;
      this.coolTime = coolTime;
      CommonUtils.addClickNoSound(this, () => this.onClick(), this, false, 0);
    }

    /** For presses while it rests. */
    bindInCoolTimeClick(handler: () => void): void {
      this.coolTimeClickEvent = handler;
    }

    removeClick(): void {
      this.offAll();
    }

    showBtn(show: boolean): void {
      this.visible = show;
    }

    /** Its owner is busy, and refuses presses. */
    dim(isBusy: boolean): void {
      this.btn.alpha = isBusy ? DIM : 1;
    }

    /** Hidden, ready, and bound to nothing. */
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
