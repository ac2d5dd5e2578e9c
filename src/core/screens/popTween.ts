/*
 * Animates the scale of a screen between 0 and 1, with the dimming below it for that time. Opening
 * waits until the view is created. Closing ends by destroying the screen, so the caller must not
 * destroy it as well.
 */
import { Ease } from "../../engine/time/Ease.ts";
import { centreAnchor } from "../common/centreAnchor.ts";
import { CommonUtils } from "../CommonUtils.ts";
import { popInEase } from "../popInEase.ts";
import { TweenTimeline } from "../TweenTimeline.ts";
import { blockInput } from "./blockInput.ts";
import { dimming } from "./dimming.ts";
import type { Screen } from "./openScreens.ts";

const POP_TIME = 300; // ms

/** Scales screens up when they open and down when they close. Touches are blocked meanwhile. */
export const popTween = {
  showTween(screen: Screen): void {
    CommonUtils.whenViewCreated(screen, popTween.onShowTween, popTween, screen);
  },

  onShowTween(screen: Screen): void {
    centreAnchor(screen);
    screen.scaleX = screen.scaleY = 0;
    dimming.showMaskBg(screen);
    blockInput(POP_TIME);
    TweenTimeline.get(screen)
      .to({ scaleX: 1, scaleY: 1 }, POP_TIME, TweenTimeline.ease(popInEase))
      .call(dimming.hideMaskBg);
  },

  closeTween(screen: Screen): void {
    dimming.showMaskBg(screen);
    blockInput(POP_TIME);
    // The calls follow the scaling in this order: the dimming goes, then the screen is destroyed.
    // The method is passed unbound, so the screen is given along with it.
    TweenTimeline.get(screen)
      .to({ scaleX: 0, scaleY: 0 }, POP_TIME, TweenTimeline.ease(Ease.backIn))
      .call(dimming.hideMaskBg)
      .call(screen.destroy, screen);
  },
};
