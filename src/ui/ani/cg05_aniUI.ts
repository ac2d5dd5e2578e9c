/*
 * Sets up the data for an end-of-match story scene of five picture lines over a cg5 picture scaled
 * 1.1, with a black cover that starts at alpha 0. cutScene builds the layout and defineLayout
 * makes a View class from it.
 */
import { CgPathB } from "../../core/CgPathB.ts";
import { View } from "../../engine/stage/View.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import { cutScene } from "../parts/cutScene.ts";

/** Story at the end of a match: the catcher walks alone. */
export const cg05_aniUI = defineLayout("ui.ani.cg05_aniUI", View, cutScene({
  picture: { skin: CgPathB.cg5, scale: 1.1 },
  cover: { skin: "game/black.png", y: 0, alpha: 0 },
  lines: [
    { skin: "cg/5-1.png", x: 26.5, y: -174 },
    { skin: "cg/5-2.png", x: 0, y: -75 },
    { skin: "cg/5-3.png", x: 1, y: 12 },
    { skin: "cg/5-4.png", x: 0, y: 100 },
    { skin: "cg/5-5.png", x: 0, y: 191 },
  ],
}));
export type cg05_aniUI = InstanceType<typeof cg05_aniUI>;

/**
 * No timing is passed here, so cutScene decides when each line shows.
 */
declare module "../../engine/stage/LayoutRecord.ts" {
  interface RuntimeClasses {
    "ui.ani.cg05_aniUI": cg05_aniUI;
  }
}
