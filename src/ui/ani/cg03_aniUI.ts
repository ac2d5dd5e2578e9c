import { CgPathA } from "../../core/CgPathA.ts";
import { View } from "../../engine/stage/View.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import { cutScene } from "../parts/cutScene.ts";

/** Story at the end of a match: the catcher found all hiders. */
export const cg03_aniUI = defineLayout("ui.ani.cg03_aniUI", View, cutScene({
  picture: { skin: CgPathA.cg2, scale: 1.06762 },
  cover: { skin: "game/black.png", y: 1, alpha: 0 },
  lines: [
    { skin: "cg/3-1.png", x: 0, y: -226 },
    { skin: "cg/3-2.png", x: 0, y: -129 },
    { skin: "cg/3-3.png", x: 8, y: -32 },
    { skin: "cg/3-4.png", x: 0, y: 66 },
    { skin: "cg/3-5.png", x: 0, y: 162 },
  ],
}));
export type cg03_aniUI = InstanceType<typeof cg03_aniUI>;

declare module "../../engine/stage/LayoutRecord.ts" {
  interface RuntimeClasses {
    "ui.ani.cg03_aniUI": cg03_aniUI;
  }
}
