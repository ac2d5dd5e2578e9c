import { assign } from "../../engine/base/assign.ts";
import { classRegistry } from "../../engine/base/classRegistry.ts";
import { createView } from "../../engine/stage/createView.ts";
import { stage } from "../../engine/stage/stage.ts";
import { timer } from "../../engine/time/timer.ts";
import { contentScale } from "../contentScale.ts";
import type { ScreenEntry } from "../ScreenTable.ts";
import { UIBaseView } from "../UIBaseView.ts";
import { advertRules } from "./advertRules.ts";
import { dimming } from "./dimming.ts";
import { Layer } from "./Layer.ts";
import { findUI, openScreens, type Screen, topUI } from "./openScreens.ts";
import { popTween } from "./popTween.ts";

let zOrder: number = Layer.firstScreen;

function makeScreen(entry: ScreenEntry): Screen | undefined {
  const Type = classRegistry.get(entry.class);
  if (Type?.prototype instanceof UIBaseView) return createView<Screen>(Type);
  console.error("openUI error", entry);
  return undefined;
}

/** A screen is as wide as the stage; its content keeps clear of cut-outs, and shrinks on narrow stages. */
function fit(screen: Screen): void {
  screen.width = stage.width;
  const { contentRoot } = screen;
  if (!contentRoot) return;
  contentRoot.scaleX = contentRoot.scaleY = contentScale();
  if (contentRoot.left >= 0 && contentRoot.right >= 0)
    assign(contentRoot, { left: stage.cutLeft, right: stage.cutRight });
}

stage.on("resize", openScreens, () => openScreens.forEach(fit));

/** Opens, closes and finds screens by their entry in `ScreenTable`. */
export const screenStack = {
  topUI,
  findUI,

  /**
   * Returns the new screen; nothing when it is open already or can't be made.
   * A hidden one is the top screen all the same.
   */
  openUI<View extends UIBaseView>(
    entry: ScreenEntry<View>,
    data?: View["dataSource"],
    visible = true,
  ): View | undefined {
    if (!entry || findUI(entry)) return undefined;
    const screen = makeScreen(entry);
    if (!screen) return undefined;
    const covered = topUI();
    if (data !== undefined && data !== null) screen.dataSource = data;
    screen.zOrder = zOrder++;
    screen.visible = visible;
    screen.$uiConfig = entry;
    fit(screen);
    // The screen wakes here, while the one that it covers is still the top one.
    stage.addChild(screen);
    openScreens.push(screen);
    advertRules.checkBanner();
    advertRules.checkInterAd();
    dimming.checkMaskBg(screen);
    covered?.onHide();
    if (entry.popTween) popTween.showTween(screen);
    return screen as UIBaseView as View;
  },

  closeUI(entry: ScreenEntry): void {
    const screen = findUI(entry);
    if (!screen) return;
    const wasTop = screen === topUI();
    openScreens.splice(openScreens.indexOf(screen), 1);
    // Whoever waits for this screen to close may open another one right away.
    const uncovered = topUI();
    screenStack.onUIClose(screen);
    if (wasTop && uncovered) timer.frameOnce(2, screenStack, screenStack.checkTop, [uncovered]);
  },

  closeUIWithoutAny(entry: ScreenEntry): void {
    if (!entry) return;
    for (const screen of [...openScreens].reverse()) {
      if (screen.$uiConfig && screen.$uiConfig !== entry) screenStack.closeUI(screen.$uiConfig);
    }
  },

  /** Tells a screen that it is on top again, unless another one has opened meanwhile. */
  checkTop(screen: Screen | undefined): void {
    if (!screen || screen !== topUI()) return;
    dimming.checkMaskBg(screen);
    advertRules.checkInterAd();
    advertRules.checkBanner();
    screen.filters = [];
    screen.onShow();
  },

  /** Ends a screen that has left the list of open screens. */
  onUIClose(screen: Screen): void {
    if (screen.$uiConfig?.popTween) popTween.closeTween(screen);
    else screen.destroy();
  },
};
