/*
 * Describes a three-line story scene that sets its own timing and starts with the white cover at
 * alpha 1.
 */
import { CgPathA } from "../../core/CgPathA.ts";
import { View } from "../../engine/stage/View.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import { cutScene } from "../parts/cutScene.ts";

/** Story at the end of a match: the castle is empty. */
export const cg07_aniUI = defineLayout("ui.ani.cg07_aniUI", View, cutScene({
  picture: { skin: CgPathA.cg1, scale: 1 },
  cover: { skin: "game/white.png", y: 0, alpha: 1 },
  lines: [
    { skin: "cg/7-1.png", x: 0, y: -120 },
    { skin: "cg/7-2.png", x: 0, y: -19 },
    { skin: "cg/7-3.png", x: 0, y: 76 },
  ],
  starts: [60, 140, 220],
  fade: 50,
  linesEnd: 300,
  end: 320,
}));
/**
 * Keep one entry in starts per line. The last start plus fade is 220 + 50 = 270, which stays below
 * linesEnd 300 and end 320.
 */
export type cg07_aniUI = InstanceType<typeof cg07_aniUI>;

declare module "../../engine/stage/LayoutRecord.ts" {
  interface RuntimeClasses {
    "ui.ani.cg07_aniUI": cg07_aniUI;
  }
}
