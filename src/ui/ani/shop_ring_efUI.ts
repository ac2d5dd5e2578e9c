import { classRegistry } from "../../engine/base/classRegistry.ts";
import { View } from "../../engine/stage/View.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";

/** Tapping hand, which shows where to touch. */
export const shop_ring_efUI = defineLayout("ui.ani.shop_ring_efUI", View, {
  type: "View",
  compId: 2,
  props: { width: 100, height: 100, mouseThrough: true },
  child: [
    {
      type: "Box",
      child: [
        {
          type: "Image",
          compId: 3,
          props: { name: "ring", skin: "game/Ring_01.png", anchorX: 0.5, anchorY: 0.5, blendMode: "lighter" },
        },
        {
          type: "Image",
          compId: 4,
          props: {
            name: "hand", skin: "game/pointer_hand.png",
            anchorX: 0.1, anchorY: 0.1, scaleX: 0.8, scaleY: 0.8,
          },
        },
      ],
    },
  ],
  animations: [
    {
      name: "ani1",
      frameRate: 30,
      action: 0,
      nodes: [
        {
          target: 4,
          keyframes: {
            x: [[0, 15], [6, 0], [9, 0], [15, 15]],
            y: [[0, 15], [6, 0], [9, 0], [15, 15]],
            scaleX: [[0, 1], [6, 0.8], [9, 0.8], [15, 1]],
            scaleY: [[0, 1], [6, 0.8], [9, 0.8], [15, 1]],
            rotation: [[0, 0], [6, 0], [9, 0], [15, 0]],
          },
        },
        {
          target: 3,
          keyframes: {
            scaleX: [[0, 0.5], [6, 0.5], [9, 1.3], [20, 2]],
            scaleY: [[0, 0.5], [6, 0.5], [9, 1.3], [20, 2]],
            alpha: [[0, 0], [6, 0], [9, 1], [20, 0]],
          },
        },
      ],
    },
  ],
});
export type shop_ring_efUI = InstanceType<typeof shop_ring_efUI>;

classRegistry.register("ui.ani.ShouZhi_aniUI", shop_ring_efUI);

declare module "../../engine/stage/LayoutRecord.ts" {
  interface RuntimeClasses {
    "ui.ani.shop_ring_efUI": shop_ring_efUI;
    "ui.ani.ShouZhi_aniUI": shop_ring_efUI;
  }
}
