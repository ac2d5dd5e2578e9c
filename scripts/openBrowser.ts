import { chromium, type Browser } from "playwright-core";
import { findChromium } from "./findChromium.ts";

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
