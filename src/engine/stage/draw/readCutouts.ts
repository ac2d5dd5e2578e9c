import type { Cutouts } from "../stage.ts";

const probe = document.createElement("div");
const sides = ["top", "right", "bottom", "left"].map((side) => `env(safe-area-inset-${side}, 0px)`);
probe.style.cssText = `position:fixed;visibility:hidden;pointer-events:none;padding:${sides.join(" ")}`;

/** Parts of the page covered by display cutouts and round corners, in CSS pixels. */
export function readCutouts(): Cutouts {
  if (!probe.isConnected) document.body.append(probe);
  const { paddingLeft, paddingRight, paddingTop, paddingBottom } = getComputedStyle(probe);
  const [left, right, top, bottom] = [paddingLeft, paddingRight, paddingTop, paddingBottom].map(parseFloat);
  return { left, right, top, bottom };
}
