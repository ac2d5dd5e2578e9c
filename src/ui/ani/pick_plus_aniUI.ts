/*
 * Fades a centred plus in and out, from alpha 0 to 1 at frame 30 and back to 0 at 60, two seconds
 * at 30 frames a second.
 */
import { View } from "../../engine/stage/View.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";

/** The blinking plus of an empty prop slot. */
export const pick_plus_aniUI = defineLayout("ui.ani.pick_plus_aniUI", View, {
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
            name: "plus", skin: "gameiii/select_role_prop_plus.png",
            anchorX: 0.5, anchorY: 0.5,
            alpha: 0,
          },
        },
      ],
    },
  ],
  animations: [
    {
      name: "ani1",
      frameRate: 30,
      action: 2,
      nodes: [
        { target: 3, keyframes: { alpha: [[0, 0], [30, 1], [60, 0]] } },
      ],
    },
  ],
});
/**
 * The track ends on the value it starts with, so the blink repeats smoothly.
 */
export type pick_plus_aniUI = InstanceType<typeof pick_plus_aniUI>;

declare module "../../engine/stage/LayoutRecord.ts" {
  interface RuntimeClasses {
    "ui.ani.pick_plus_aniUI": pick_plus_aniUI;
  }
}
