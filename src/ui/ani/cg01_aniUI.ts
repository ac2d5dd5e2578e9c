import { CgPathA } from "../../core/CgPathA.ts";
import { View } from "../../engine/stage/View.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import { cutScene } from "../parts/cutScene.ts";

/** Story at the end of a match: the hiders escaped. */
export const cg01_aniUI = defineLayout("ui.ani.cg01_aniUI", View, cutScene({
  picture: { skin: CgPathA.cg1, scale: 1.1 },
  cover: { skin: "game/white.png", y: 1, alpha: 0 },
  lines: [
    { skin: "cg/6-1.png", x: 32, y: -214 },
    { skin: "cg/6-2.png", x: 32, y: -117 },
    { skin: "cg/6-3.png", x: 32, y: -21 },
    { skin: "cg/1-4.png", x: 32, y: 72 },
    { skin: "cg/6-5.png", x: 32, y: 168 },
  ],
}));
export type cg01_aniUI = InstanceType<typeof cg01_aniUI>;

declare module "../../engine/stage/LayoutRecord.ts" {
  interface RuntimeClasses {
    "ui.ani.cg01_aniUI": cg01_aniUI;
  }
}
