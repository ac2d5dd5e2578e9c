import { execFileSync } from "node:child_process";
import { type Browser, chromium } from "playwright-core";
import { findProgram } from "./findProgram.ts";

const onPath = () => findProgram("chromium", "chromium-browser", "google-chrome");

/** Path of the browser for tests: from CHROMIUM or the PATH. When run as root, installs Debian's package. */
function findChromium(): string {
  const found = process.env.CHROMIUM ?? onPath();
  if (found) return found;
  if (process.getuid?.() !== 0)
    throw new Error("No Chromium found: install it (Debian: apt install chromium) or set CHROMIUM to its path.");
  console.log("Installing Chromium …");
  execFileSync("apt-get", ["update", "-qq"], { stdio: "inherit" });
  execFileSync("apt-get", ["install", "-y", "-qq", "chromium"], {
    stdio: "inherit",
    env: { ...process.env, DEBIAN_FRONTEND: "noninteractive" },
  });
  const installed = onPath();
  if (!installed) throw new Error("Chromium wasn't found after its installation.");
  return installed;
}

/** Opens Chromium without a window, with 3D in software. */
export function openBrowser(): Promise<Browser> {
  return chromium.launch({
    executablePath: findChromium(),
    args: [
      "--use-angle=swiftshader",
      "--enable-unsafe-swiftshader",
      "--ignore-gpu-blocklist",
      "--disable-background-networking",
      "--autoplay-policy=no-user-gesture-required",
    ],
  });
}
