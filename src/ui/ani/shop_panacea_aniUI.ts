import { View } from "../../engine/stage/View.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";

/** The potion of the alchemist's shop: steam circles over it and lights up. */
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
            skin: "game/shop_panacea_steam.png",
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
              [0, -57], [5, -2], [10, 60], [15, 62], [20, 4], [25, -68], [30, -57], [35, -2], [40, 60],
              [45, 62], [50, 4], [55, -68], [60, -57],
            ],
            y: [
              [0, -203.5], [5, -202], [10, -204.5], [15, -212], [20, -214], [25, -211], [30, -203.5],
              [35, -202], [40, -204.5], [45, -212], [50, -214], [55, -211], [60, -203.5],
            ],
            skewX: [
              [0, 0], [5, -3], [10, 0], [15, -8], [20, -5], [25, -10], [30, 0], [35, -3], [40, 0], [45, -8],
              [50, -5], [55, -10], [60, 0],
            ],
            skewY: [
              [0, 0], [5, 2], [10, 0], [15, -4], [20, 4], [25, 2], [30, 0], [35, 2], [40, 0], [45, -4],
              [50, 4], [55, 2], [60, 0],
            ],
            scaleX: [
              [0, 1.8], [5, 1.9], [10, 1.8], [15, 1.7], [20, 1.6], [25, 1.7], [30, 1.8], [35, 1.9], [40, 1.8],
              [45, 1.7], [50, 1.6], [55, 1.7], [60, 1.8],
            ],
            scaleY: [
              [0, 1.6], [5, 1.8], [10, 1.6], [15, 1.5], [20, 1.3], [25, 1.5], [30, 1.6], [35, 1.8], [40, 1.6],
              [45, 1.5], [50, 1.3], [55, 1.5], [60, 1.6],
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
