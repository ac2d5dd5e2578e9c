import { spawn } from "node:child_process";
import { once } from "node:events";
import { type Browser, firefox } from "playwright-core";
import { findProgram } from "./findProgram.ts";

/** Starts a virtual display, for programs that need one. */
async function startXServer(): Promise<{ display: string; stop(): void }> {
  const program = findProgram("Xvfb");
  if (!program) throw new Error("Firefox needs a display or Xvfb (Debian: apt install xvfb).");
  const child = spawn(program, ["-displayfd", "1", "-nolisten", "tcp"], { stdio: ["ignore", "pipe", "ignore"] });
  const [number] = (await once(child.stdout, "data")) as [Buffer];
  return { display: `:${number.toString().trim()}`, stop: () => child.kill() };
}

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
