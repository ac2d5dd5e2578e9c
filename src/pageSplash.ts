import { UIManager } from "./core/UIManager.ts";
import { pictures } from "./engine/stage/pictures.ts";
import { ticks } from "./engine/time/ticks.ts";

/** The first screen's picture; till it can be drawn, the page's own splash stays. */
const PICTURE = "loading/kaipin.png";

const splash = document.getElementById("splash")!;
const text = document.getElementById("splash-text")!;

/** What the page itself shows while nothing can be drawn yet. */
export const pageSplash = {
  say(message: string): void {
    text.textContent = message;
  },

  /** Fades out over the first screen that has something to show. */
  leaveWhenReady(): void {
    ticks.add("draw", splash, () => {
      const top = UIManager.topUI();
      if (!top || (top.$uiConfig?.class === "script/LogoView" && !pictures.frame(PICTURE))) return;
      ticks.remove("draw", splash);
      splash.style.opacity = "0";
      splash.style.pointerEvents = "none";
      setTimeout(() => splash.remove(), 500);
    });
  },
};
