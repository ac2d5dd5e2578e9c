import { AppConfig } from "../../../core/AppConfig.ts";
import { CommonUtils } from "../../../core/CommonUtils.ts";
import { SoundMgr } from "../../../core/SoundMgr.ts";
import type { Node2D } from "../../../engine/stage/Node2D.ts";
import type { ViewClass } from "../../../engine/stage/ViewClass.ts";
import { timer } from "../../../engine/time/timer.ts";
import type { PieShape } from "../drawPie.ts";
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

/** ms of its rest in which a press counts already. */
const SOON = 500;
/** While what it does would have to wait. */
const DIM = 0.5;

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
      () => (this.restLeft > 0 ? undefined : this.visible && this.clickEvent?.()),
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

    /** Its owner is busy: a press counts, but has to wait. */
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
      if (this.restLeft > SOON) {
        this.coolTimeClickEvent?.();
        return shakeHead(this.btn);
      }
      SoundMgr.instance.playSoundByName(sound);
      this.patience.press();
    }

    /** ms */
    get restLeft(): number {
      const isFree = AppConfig.debug_notSkillCd && !alwaysRests;
      return isFree ? 0 : this.lastUseTime + this.coolTime - timer.now;
    }

    settle(hasBegun: boolean): void {
      if (!hasBegun) return shakeHead(this.btn);
      this.lastUseTime = timer.now;
      this.playProAni();
    }
  };
}
