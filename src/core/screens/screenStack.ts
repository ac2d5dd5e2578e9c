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

/** Fits a screen to the stage. The content avoids display cutouts and is scaled down on narrow stages. */
function fitToStage(screen: Screen): void {
  screen.width = stage.width;
  const { contentRoot } = screen;
  if (!contentRoot) return;
  contentRoot.scaleX = contentRoot.scaleY = contentScale();
  if (contentRoot.left >= 0 && contentRoot.right >= 0)
    assign(contentRoot, { left: stage.cutLeft, right: stage.cutRight });
}

stage.on("resize", openScreens, () => openScreens.forEach(fitToStage));

/** Opens, closes and finds screens by their entries. */
export const screenStack = {
  topUI,
  findUI,

  /**
   * Opens a screen and returns it; undefined if it is open already or has no class. Invisible screens count as top
   * screens, too.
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
    fitToStage(screen);
    // Wakes the screen, which may still ask for the old top screen.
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
    // Close listeners may open another screen.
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

  /** Notifies a screen that it is on top again, unless another one has opened since. */
  checkTop(screen: Screen | undefined): void {
    if (!screen || screen !== topUI()) return;
    dimming.checkMaskBg(screen);
    advertRules.checkInterAd();
    advertRules.checkBanner();
    screen.filters = [];
    screen.onShow();
  },

  /** Removes a closed screen. */
  onUIClose(screen: Screen): void {
    if (screen.$uiConfig?.popTween) popTween.closeTween(screen);
    else screen.destroy();
  },
};
