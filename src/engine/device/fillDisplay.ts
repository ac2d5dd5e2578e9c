/**
 * On Android a browser's own bars leave at the player's next press, and the display stays in landscape. Browsers allow that
 * only in answer to a press; other devices keep their bars.
 */
export function fillDisplay(): void {
  const isBrowser = matchMedia("(display-mode: browser)").matches;
  if (!/Android/i.test(navigator.userAgent) || !document.fullscreenEnabled || !isBrowser) return;
  const fill = async () => {
    try {
      await document.documentElement.requestFullscreen({ navigationUI: "hide" });
      removeEventListener("pointerup", fill, true);
      await (screen.orientation as ScreenOrientation & { lock?(way: "landscape"): Promise<void> }).lock?.("landscape");
    } catch {
      // It goes on as it was; the next press asks again.
    }
  };
  addEventListener("pointerup", fill, true);
}
