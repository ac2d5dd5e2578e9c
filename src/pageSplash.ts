import { UIManager } from "./core/UIManager.ts";
import { pictures } from "./engine/stage/pictures.ts";
import { ticks } from "./engine/time/ticks.ts";

/** The first screen's picture; till it can be drawn, the page's own splash stays. */
const PICTURE = "loading/kaipin.png";

const splash = document.getElementById("splash")!;
const text = document.getElementById("splash-text")!;
/** Set by the page: it offers a way on when the scripts don't come. */
declare const scriptIsLate: number;

/** What the page itself shows while nothing can be drawn yet. */
export const pageSplash = {
  say(message: string): void {
    text.textContent = message;
  },

  /** Nothing more will come: its candle goes out. */
  end(message: string): void {
    pageSplash.say(message);
    splash.querySelector("i")?.remove();
  },

  /** Fades out over the first screen that has something to show. */
  leaveWhenReady(): void {
    clearTimeout(scriptIsLate);
    pageSplash.say("");
    splash.onclick = null;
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
