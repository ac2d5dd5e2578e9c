import { chromium, type Browser } from "playwright-core";
import { findChromium } from "./findChromium.ts";

/** A browser without a window that draws 3D in software. */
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
