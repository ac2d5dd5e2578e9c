import { View } from "../../engine/stage/View.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";

/** The chest of the alchemist's shop: it hops and opens, and light rises from it. */
export const shop_box_aniUI = defineLayout("ui.ani.shop_box_aniUI", View, {
  type: "View",
  compId: 2,
  child: [
    {
      type: "Box",
      compId: 3,
      child: [
        {
          type: "Image",
          compId: 8,
          props: { name: "shop_box", skin: "commercializeIV/shop_box.png", anchorX: 0.5, anchorY: 0.95 },
        },
        {
          type: "Image",
          compId: 9,
          props: { skin: "commercializeIV/shop_box_open.png", anchorX: 0.5, anchorY: 0.9617, alpha: 0 },
        },
        {
          type: "Image",
          compId: 4,
          props: {
            skin: "game/shop_box_radiate.png",
            x: 6, y: -92, anchorX: 0.5, anchorY: 0.5,
            alpha: 0, blendMode: "lighter",
          },
        },
        {
          type: "Image",
          compId: 5,
          props: {
            name: "glow", skin: "game/glow_02.png",
            x: 4, y: -95, anchorX: 0.5, anchorY: 0.5,
            alpha: 0, blendMode: "lighter",
          },
        },
        {
          type: "Box",
          compId: 6,
          props: { x: -288, y: -307, alpha: 0, blendMode: "lighter" },
          child: [
            {
              type: "Polygon",
              props: { points: "135,-175,365,-175,310,165,190,165", x: 43, y: -30, fillColor: "#4a3d1c" },
            },
          ],
        },
        {
          type: "Image",
          compId: 7,
          props: {
            skin: "game/glow_04.png",
            x: 4, y: -173, anchorX: 0.5, anchorY: 0.5, scaleX: 2,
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
            y: [[0, 0], [5, -5], [10, 0]],
            rotation: [[0, 0], [4, 2], [7, -2], [10, 0]],
          },
        },
        {
          target: 4,
          keyframes: {
            scaleX: [[0, 1], [30, 1.2]],
            scaleY: [[0, 1], [30, 1.2]],
            alpha: [[0, 0], [10, 1], [30, 0]],
          },
        },
        {
          target: 5,
          keyframes: {
            scaleX: [[0, 1], [20, 1.2]],
            scaleY: [[0, 1], [20, 1.2]],
            alpha: [[0, 0], [20, 1], [45, 0]],
          },
        },
        { target: 6, keyframes: { alpha: [[0, 0], [15, 0], [28, 1], [45, 0]] } },
        { target: 8, keyframes: { alpha: [[0, 1], [14, 1], [16, 0]] } },
        { target: 9, keyframes: { alpha: [[0, 0], [14, 0], [16, 1]] } },
        {
          target: 7,
          keyframes: {
            scaleX: [[0, 0], [15, 0.6], [28, 2], [45, 2.5]],
            scaleY: [[0, 0], [15, 0.5], [28, 1], [45, 1.2]],
            alpha: [[0, 0], [15, 0], [24, 1], [60, 0]],
          },
        },
      ],
    },
  ],
});
export type shop_box_aniUI = InstanceType<typeof shop_box_aniUI>;

declare module "../../engine/stage/LayoutRecord.ts" {
  interface RuntimeClasses {
    "ui.ani.shop_box_aniUI": shop_box_aniUI;
  }
}
