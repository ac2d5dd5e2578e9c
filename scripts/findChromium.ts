import { execFileSync } from "node:child_process";
import { findProgram } from "./findProgram.ts";

const onPath = () => findProgram("chromium", "chromium-browser", "google-chrome");

/** Path of the browser for tests: from CHROMIUM or the PATH. When run as root, installs Debian's package. */
export function findChromium(): string {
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
  if (!installed) throw new Error("Debian's package brought no Chromium.");
  return installed;
}
