/*
 * Describes a story scene with a white cover at alpha 0 and five lines sharing x 32, spread from y
 * -214 to 168. cutScene turns this into the layout for defineLayout, and the timing is left to
 * cutScene.
 */
import { CgPathB } from "../../core/CgPathB.ts";
import { View } from "../../engine/stage/View.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import { cutScene } from "../parts/cutScene.ts";

/** Story at the end of a match: one hider stayed behind. */
export const cg06_aniUI = defineLayout("ui.ani.cg06_aniUI", View, cutScene({
  picture: { skin: CgPathB.cg6, scale: 1.1 },
  cover: { skin: "game/white.png", y: 1, alpha: 0 },
  lines: [
    { skin: "cg/6-1.png", x: 32, y: -214 },
    { skin: "cg/6-2.png", x: 32, y: -117 },
    { skin: "cg/6-3.png", x: 32, y: -21 },
    { skin: "cg/6-4.png", x: 32, y: 72 },
    { skin: "cg/6-5.png", x: 32, y: 168 },
  ],
}));
export type cg06_aniUI = InstanceType<typeof cg06_aniUI>;

/**
 * Merged into the engine's interface at compile time; the key repeats the id given to
 * defineLayout.
 */
declare module "../../engine/stage/LayoutRecord.ts" {
  interface RuntimeClasses {
    "ui.ani.cg06_aniUI": cg06_aniUI;
  }
}
