import { AppConfig } from "../../core/AppConfig.ts";
import { CommonUtils } from "../../core/CommonUtils.ts";
import { SoundMgr } from "../../core/SoundMgr.ts";
import type { Node2D } from "../../engine/stage/Node2D.ts";
import type { ViewClass } from "../../engine/stage/ViewClass.ts";
import { timer } from "../../engine/time/timer.ts";
import type { PieShape } from "./drawPie.ts";
import { PatientPress } from "./PatientPress.ts";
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

/** Makes a button of a layout that rests after each use. It shakes its head when nothing comes of a press. */
export function coolDownButton<Layout extends ViewClass<ButtonParts>>(
  Layout: Layout,
  { pie, sound = "clickGeneral", alwaysRests = false }: Settings,
) {
  return class CoolDownButton extends withCoolDown(Layout, pie) {
    /** Answers whether the action has begun: only then the button rests. Undefined: not yet, but perhaps in a moment. */
    clickEvent: (() => boolean | undefined) | undefined;
    coolTimeClickEvent: (() => void) | undefined;
    readonly patience = new PatientPress(
      () => this.visible && this.clickEvent?.(),
      (hasBegun) => this.settle(hasBegun),
    );

    /** The cool-down alone decides how soon a press counts again. */
    bindClick(handler: () => boolean | undefined, coolTime: number): void {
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

    /** Hidden, ready, and bound to nothing. */
    resetBtnState(): void {
      this.lastUseTime = -Infinity;
      this.clickEvent = this.coolTimeClickEvent = undefined;
      this.curAngle = 0;
      this.hideRest();
      this.showBtn(false);
    }

    onClick(): void {
      const free = AppConfig.debug_notSkillCd && !alwaysRests;
      if (!free && timer.now - this.lastUseTime < this.coolTime) {
        this.coolTimeClickEvent?.();
        return shakeHead(this.btn);
      }
      SoundMgr.instance.playSoundByName(sound);
      this.patience.press();
    }

    settle(hasBegun: boolean): void {
      if (!hasBegun) return shakeHead(this.btn);
      this.lastUseTime = timer.now;
      this.playProAni();
    }
  };
}
