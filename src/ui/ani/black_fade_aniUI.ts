import { View } from "../../engine/stage/View.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";

/** Black screen for half a second, which fades in two seconds. Its origin is the centre of the screen. */
export const black_fade_aniUI = defineLayout("ui.ani.black_fade_aniUI", View, {
  type: "View",
  compId: 2,
  child: [
    {
      type: "Box",
      child: [
        {
          type: "Image",
          compId: 3,
          props: {
            name: "black", skin: "game/black.png",
            anchorX: 0.5, anchorY: 0.5, scaleX: 35, scaleY: 20,
          },
        },
      ],
    },
  ],
  animations: [
    {
      name: "ani1",
      frameRate: 30,
      action: 1,
      nodes: [
        { target: 3, keyframes: { alpha: [[0, 1], [15, 1], [75, 0]] } },
      ],
    },
  ],
});
export type black_fade_aniUI = InstanceType<typeof black_fade_aniUI>;

declare module "../../engine/stage/LayoutRecord.ts" {
  interface RuntimeClasses {
    "ui.ani.black_fade_aniUI": black_fade_aniUI;
  }
}
