import { View } from "../../engine/stage/View.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";

/** The shimmering floor under the seventh day's gift. */
export const sign_in_floor_aniUI = defineLayout("ui.ani.sign_in_floor_aniUI", View, {
  type: "View",
  compId: 2,
  props: { width: 1334, height: 750 },
  child: [
    {
      type: "Box",
      child: [
        {
          type: "Box",
          props: { y: -12, blendMode: "lighter" },
          child: [
            {
              type: "Image",
              props: {
                name: "g_mask", renderType: "mask", skin: "game/skill4_bg_mask.png",
                anchorX: 0.5, anchorY: 0.5, scaleX: 0.93,
              },
            },
            {
              type: "Image",
              compId: 3,
              props: { skin: "game/wenli_02.png", y: -110.933, anchorX: 0.5, anchorY: 0.5 },
            },
            {
              type: "Image",
              compId: 4,
              props: { skin: "game/wenli_02.png", y: -366.933, anchorX: 0.5, anchorY: 0.5 },
            },
            {
              type: "Image",
              compId: 5,
              props: { name: "wenli_03", skin: "game/wenli_03.png", y: 110.933, anchorX: 0.5, anchorY: 0.5 },
            },
            {
              type: "Image",
              compId: 6,
              props: { name: "wenli_04", skin: "game/wenli_03.png", y: 366.933, anchorX: 0.5, anchorY: 0.5 },
            },
          ],
        },
        { type: "Image", props: { skin: "commercializeIV/sign_in_floor_3.png", anchorX: 0.5, anchorY: 0.5 } },
        {
          type: "Image",
          compId: 7,
          props: {
            name: "glow", skin: "commercializeIV/sign_in_floor_glow.png",
            anchorX: 0.5, anchorY: 0.5, zOrder: -1,
            alpha: 0.2, blendMode: "lighter",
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
        { target: 3, keyframes: { y: [[0, 0, "linearNone"], [30, -256]] } },
        { target: 4, keyframes: { y: [[0, -256, "linearNone"], [30, -512]] } },
        { target: 5, keyframes: { y: [[0, 0, "linearNone"], [30, 256]] } },
        { target: 6, keyframes: { y: [[0, 256, "linearNone"], [30, 512]] } },
        { target: 7, keyframes: { alpha: [[0, 0.3], [15, 0.5], [30, 0.3]] } },
      ],
    },
  ],
});
export type sign_in_floor_aniUI = InstanceType<typeof sign_in_floor_aniUI>;

declare module "../../engine/stage/LayoutRecord.ts" {
  interface RuntimeClasses {
    "ui.ani.sign_in_floor_aniUI": sign_in_floor_aniUI;
  }
}
