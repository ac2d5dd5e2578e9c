import { View } from "../../engine/stage/View.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";

/** The alchemist's cauldron: a ladle stirs the brew until it flares up. */
export const shop_panacea_aniUI = defineLayout("ui.ani.shop_panacea_aniUI", View, {
  type: "View",
  compId: 2,
  child: [
    {
      type: "Box",
      child: [
        {
          type: "Image",
          props: {
            name: "shop_panacea", skin: "commercializeIV/shop_panacea.png",
            anchorX: 0.5, anchorY: 0.85,
          },
        },
        {
          type: "Image",
          compId: 3,
          props: {
            skin: "game/shop_panacea_ladle.png",
            x: -57, y: -203, anchorX: 0.8, anchorY: 0.9, scaleX: 1.8, scaleY: 1.6,
          },
        },
        {
          type: "Image",
          compId: 4,
          props: {
            name: "glow", skin: "game/shop_panacea_glow.png",
            y: -208, anchorX: 0.5, anchorY: 0.5, scaleX: 2.9, scaleY: 0.6,
            alpha: 0, blendMode: "lighter",
          },
        },
        {
          type: "Image",
          compId: 5,
          props: {
            skin: "game/shop_panacea_flash.png",
            y: -222, anchorX: 0.5, anchorY: 0.8, scaleY: 0.8,
            alpha: 0, blendMode: "lighter",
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
          target: 3,
          keyframes: {
            x: [
              [0, -57, "linearNone"], [5, -2, "linearNone"], [10, 60, "linearNone"], [15, 62, "linearNone"],
              [20, 4, "linearNone"], [25, -68, "linearNone"], [30, -57, "linearNone"], [35, -2, "linearNone"],
              [40, 60, "linearNone"], [45, 62, "linearNone"], [50, 4, "linearNone"], [55, -68, "linearNone"],
              [60, -57],
            ],
            y: [
              [0, -203.5, "linearNone"], [5, -202, "linearNone"], [10, -204.5, "linearNone"],
              [15, -212, "linearNone"], [20, -214, "linearNone"], [25, -211, "linearNone"],
              [30, -203.5, "linearNone"], [35, -202, "linearNone"], [40, -204.5, "linearNone"],
              [45, -212, "linearNone"], [50, -214, "linearNone"], [55, -211, "linearNone"], [60, -203.5],
            ],
            skewX: [
              [0, 0, "linearNone"], [5, -3, "linearNone"], [10, 0, "linearNone"], [15, -8, "linearNone"],
              [20, -5, "linearNone"], [25, -10, "linearNone"], [30, 0, "linearNone"], [35, -3, "linearNone"],
              [40, 0, "linearNone"], [45, -8, "linearNone"], [50, -5, "linearNone"], [55, -10, "linearNone"],
              [60, 0],
            ],
            skewY: [
              [0, 0, "linearNone"], [5, 2, "linearNone"], [10, 0, "linearNone"], [15, -4, "linearNone"],
              [20, 4, "linearNone"], [25, 2, "linearNone"], [30, 0, "linearNone"], [35, 2, "linearNone"],
              [40, 0, "linearNone"], [45, -4, "linearNone"], [50, 4, "linearNone"], [55, 2, "linearNone"],
              [60, 0],
            ],
            scaleX: [
              [0, 1.8, "linearNone"], [5, 1.9, "linearNone"], [10, 1.8, "linearNone"],
              [15, 1.7, "linearNone"], [20, 1.6, "linearNone"], [25, 1.7, "linearNone"],
              [30, 1.8, "linearNone"], [35, 1.9, "linearNone"], [40, 1.8, "linearNone"],
              [45, 1.7, "linearNone"], [50, 1.6, "linearNone"], [55, 1.7, "linearNone"], [60, 1.8],
            ],
            scaleY: [
              [0, 1.6, "linearNone"], [5, 1.8, "linearNone"], [10, 1.6, "linearNone"],
              [15, 1.5, "linearNone"], [20, 1.3, "linearNone"], [25, 1.5, "linearNone"],
              [30, 1.6, "linearNone"], [35, 1.8, "linearNone"], [40, 1.6, "linearNone"],
              [45, 1.5, "linearNone"], [50, 1.3, "linearNone"], [55, 1.5, "linearNone"], [60, 1.6],
            ],
          },
        },
        {
          target: 4,
          keyframes: {
            scaleX: [[0, 2.9], [10, 2.8], [15, 3]],
            scaleY: [[0, 0.6], [10, 0.7], [15, 1], [30, 0.6]],
            alpha: [[0, 0], [10, 1], [55, 0.8], [70, 0]],
          },
        },
        {
          target: 5,
          keyframes: {
            y: [[0, -222], [10, -210], [25, -222]],
            scaleY: [[0, 0.8], [10, 0.3], [15, 0.5], [25, 0.6]],
            alpha: [[0, 0], [10, 0], [15, 1], [20, 0.2], [30, 0]],
          },
        },
      ],
    },
  ],
});
export type shop_panacea_aniUI = InstanceType<typeof shop_panacea_aniUI>;

declare module "../../engine/stage/LayoutRecord.ts" {
  interface RuntimeClasses {
    "ui.ani.shop_panacea_aniUI": shop_panacea_aniUI;
  }
}
