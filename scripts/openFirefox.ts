import { firefox, type Browser } from "playwright-core";
import { findProgram } from "./findProgram.ts";
import { startXServer } from "./startXServer.ts";

/** Opens Firefox without a window. It needs a display for 3D. */
export async function openFirefox(): Promise<Browser> {
  const executablePath = findProgram("firefox", "firefox-esr");
  if (!executablePath) throw new Error("No Firefox found: install it (Debian: apt install firefox-esr).");
  const server = process.env.DISPLAY ? undefined : await startXServer();
  const browser = await firefox.launch({
    channel: "moz-firefox",
    executablePath,
    env: { ...process.env, ...(server && { DISPLAY: server.display }) },
    firefoxUserPrefs: { "webgl.force-enabled": true, "media.autoplay.default": 0 },
  });
  browser.on("disconnected", () => server?.stop());
  return browser;
}
