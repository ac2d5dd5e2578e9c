import { CgPathA } from "../../core/CgPathA.ts";
import { View } from "../../engine/stage/View.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import { cutScene } from "../parts/cutScene.ts";

/** Story at the end of a match: a hider remained in the castle. */
export const cg02_aniUI = defineLayout("ui.ani.cg02_aniUI", View, cutScene({
  picture: { skin: CgPathA.cg2, scale: 1 },
  cover: { skin: "game/black.png", y: 3, alpha: 1 },
  lines: [
    { skin: "cg/2-1.png", x: 32, y: -176 },
    { skin: "cg/2-2.png", x: 35, y: -92 },
    { skin: "cg/2-3.png", x: 41, y: -7 },
    { skin: "cg/2-4.png", x: 32, y: 78 },
    { skin: "cg/2-5.png", x: 28, y: 162, width: 379, height: 68 },
  ],
}));
export type cg02_aniUI = InstanceType<typeof cg02_aniUI>;

declare module "../../engine/stage/LayoutRecord.ts" {
  interface RuntimeClasses {
    "ui.ani.cg02_aniUI": cg02_aniUI;
  }
}
