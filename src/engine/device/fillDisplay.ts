/** On Android, enters full screen in landscape at the player's next touch; browsers allow it only then. */
export function fillDisplay(): void {
  const isBrowser = matchMedia("(display-mode: browser)").matches;
  if (!/Android/i.test(navigator.userAgent) || !document.fullscreenEnabled || !isBrowser) return;
  const fill = async () => {
    try {
      await document.documentElement.requestFullscreen({ navigationUI: "hide" });
      removeEventListener("pointerup", fill, true);
      await (screen.orientation as ScreenOrientation & { lock?(way: "landscape"): Promise<void> }).lock?.("landscape");
    } catch {
      // Refused: the next touch tries again.
    }
  };
  addEventListener("pointerup", fill, true);
}
