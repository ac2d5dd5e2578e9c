/*
 * Plays a longer card reveal: the card trembles while rays come out around it, turns over, stays
 * large for a moment and settles. Rays, inner glow and card share the Box with compId 4, whose
 * tracks carry the shake and the turn, so they move as one. The outer glow and the edge lie
 * outside that Box and keep still. The tracks are written out here instead of coming from
 * cardFlip. The last key is at frame 62, about one second at 60 frames a second.
 */
import { View } from "../../engine/stage/View.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";

/** A drawn card of a gold round shakes under rays of light and turns over. */
export const e_4014UI = defineLayout("ui.ani.e_4014UI", View, {
  type: "View",
  compId: 2,
  child: [
    {
      type: "Image",
      compId: 3,
      props: {
        skin: "game/glow_04.png",
        anchorX: 0.5, anchorY: 0.5, scaleX: 5, scaleY: 5,
        alpha: 0, blendMode: "lighter",
      },
    },
    {
      type: "Box",
      compId: 4,
      props: { scaleX: 1.1, scaleY: 1.1 },
      child: [
        {
          type: "Image",
          compId: 5,
          props: {
            skin: "game/card_ray.png",
            width: 512, height: 512, pivotX: 450, pivotY: 256, rotation: 143,
            alpha: 0, blendMode: "lighter",
          },
        },
        {
          type: "Image",
          compId: 6,
          props: {
            skin: "game/card_ray.png",
            width: 512, height: 512, pivotX: 450, pivotY: 256, rotation: 25,
            alpha: 0, blendMode: "lighter",
          },
        },
        {
          type: "Image",
          compId: 7,
          props: {
            name: "light_right_buttom", skin: "game/card_ray.png",
            x: 10, y: 10, width: 512, height: 512, pivotX: 450, pivotY: 256, rotation: 261,
            alpha: 0, blendMode: "lighter",
          },
        },
        {
          type: "Image",
          compId: 8,
          props: {
            skin: "game/glow_04.png",
            width: 101, height: 101, anchorX: 0.5, anchorY: 0.5, scaleX: 5, scaleY: 5, rotation: 46,
            alpha: 0, blendMode: "lighter",
          },
        },
        {
          type: "Image",
          compId: 9,
          props: { var: "card", skin: "commercializeIV/zb_card_1_1.png", anchorX: 0.5, anchorY: 0.5 },
          child: [
            {
              type: "Image",
              compId: 10,
              props: {
                var: "prop", skin: "commercializeiii/home_money_1_1.png",
                x: 96, y: 142, anchorX: 0.5, anchorY: 0.5, scaleX: 0.7, scaleY: 0.7,
              },
            },
            {
              type: "Label",
              compId: 11,
              props: {
                var: "propName", text: "奖励",
                x: 119.5, y: 39, width: 163, height: 53, pivotX: 98, pivotY: 26,
                fontSize: 20, bold: true, color: "#877d20", align: "center", valign: "middle", wordWrap: true,
              },
            },
            {
              type: "Label",
              compId: 12,
              props: {
                var: "propCount", text: "x1",
                x: 96, y: 272, width: 124, height: 34, anchorX: 0.5, anchorY: 0.5,
                fontSize: 18, color: "#041633", align: "center", valign: "middle",
              },
            },
          ],
        },
      ],
    },
    {
      type: "Image",
      compId: 13,
      props: {
        name: "edge", skin: "game/zbjm_rewardt_card_jl_4.png",
        anchorX: 0.5, anchorY: 0.5, scaleX: 2, scaleY: 2,
        alpha: 0, blendMode: "lighter",
      },
    },
  ],
  animations: [
    {
      name: "ani1",
      frameRate: 60,
      action: 0,
      nodes: [
        {
          target: 4,
          keyframes: {
            x: [
              [0, 0], [3, 0], [5, 5], [7, 6], [9, 0], [11, 5], [13, 6], [15, 0], [17, 5], [19, 6], [25, -5],
              [27, 0],
            ],
            y: [
              [0, 0], [3, 0], [5, 7], [7, -8], [9, 0], [11, 7], [13, -8], [15, 0], [17, 7], [19, -8], [25, 5],
              [27, 0],
            ],
            skewY: [
              [0, 0], [25, 0], [30, 50], [32, -15], [36, 0], [39, 10], [42, 0], [43, -1], [44, 0], [54, 0],
            ],
            scaleX: [
              [0, 1], [25, 0.8], [31, 0], [36, 1.5], [39, 1.3], [42, 1.5], [43, 1.45], [44, 1.5], [54, 1.5],
              [59, 1.1], [61, 1.12], [62, 1.1],
            ],
            scaleY: [
              [0, 1], [25, 0.8], [31, 1.2], [37, 1.7], [42, 1.5], [44, 1.5], [54, 1.5], [59, 1.1], [61, 1.12],
              [62, 1.1],
            ],
          },
        },
        {
          target: 9,
          keyframes: {
            skin: [[0, "commercializeIV/zb_card_1.png"], [31, ""], [32, "commercializeIV/zb_card_1_1.png"]],
          },
        },
        {
          target: 10,
          keyframes: {
            x: [[0, 96], [62, 96]],
            y: [[0, 143], [62, 142]],
            alpha: [[0, 0], [25, 0], [31, 0], [32, 1]],
          },
        },
        { target: 11, keyframes: { alpha: [[0, 0], [25, 0], [31, 0], [32, 1]] } },
        { target: 12, keyframes: { alpha: [[0, 0], [25, 0], [31, 0], [32, 1]] } },
        {
          target: 3,
          keyframes: {
            scaleX: [[0, 5], [29, 5], [32, 8], [37, 8], [44, 5]],
            scaleY: [[0, 5], [32, 8], [37, 8], [44, 5]],
            alpha: [[0, 0], [25, 0], [28, 1], [44, 1], [51, 0]],
          },
        },
        {
          target: 13,
          keyframes: {
            scaleX: [[0, 1], [34, 1.5], [42, 1.95], [44, 2]],
            scaleY: [[0, 1], [34, 1.5], [42, 1.95], [44, 2]],
            alpha: [[0, 0], [33, 0], [34, 1], [52, 0]],
          },
        },
        {
          target: 5,
          keyframes: {
            rotation: [[0, 121], [10, 104], [31, 143]],
            scaleX: [[0, 1], [10, 0], [13, 1]],
            alpha: [[0, 0], [11, 0], [13, 1], [26, 1], [27, 0]],
          },
        },
        {
          target: 6,
          keyframes: {
            rotation: [[0, 0], [2, -7], [31, 25]],
            scaleX: [[0, 1], [2, 0], [5, 1]],
            alpha: [[0, 0], [3, 0], [5, 1], [30, 1], [31, 0]],
          },
        },
        {
          target: 7,
          keyframes: {
            rotation: [[0, 253], [16, 219], [31, 261]],
            scaleX: [[0, 1], [15, 0], [18, 1]],
            alpha: [[0, 0], [16, 0], [18, 1], [30, 1], [31, 0]],
          },
        },
        {
          target: 8,
          keyframes: {
            rotation: [[0, -20], [31, 46]],
            alpha: [[0, 0], [2, 1], [30, 1], [31, 0]],
          },
        },
      ],
    },
  ],
});
/**
 * The shake repeats a six-frame pattern from frame 3: x 0, 5, 6 with y 0, 7, -8, three times. At
 * 31 the Box has width 0; at 32 the front skin is set and prop, name and count jump from alpha 0
 * to 1. The turn matches e_4008UI moved 14 frames later, for example width 0 at 31 instead of 17,
 * but width 1.5 is held from 44 to 54 before shrinking to 1.1. Moving the turn means moving the
 * skin and the three alpha tracks with it.
 */
export type e_4014UI = InstanceType<typeof e_4014UI>;

/**
 * Each ray shrinks to width 0 while still at alpha 0, then widens as it fades in. The ray with
 * compId 6, for instance, has scaleX 0 at frame 2, stays transparent until 3 and is full at 5; the
 * others follow at 13 and 18. The pivot (450, 256) in a 512 by 512 picture makes a ray swing
 * around a point near its right edge. The rays and the inner glow are gone by 31, when the Box is
 * edge-on, so none shows beside the front.
 */
declare module "../../engine/stage/LayoutRecord.ts" {
  // The outer glow covers the turn: it is at full alpha from 28 to 44 and largest, scale 8, from
  // 32 to 37. The edge appears at 34, once the front is showing, and fades by 52.
  interface RuntimeClasses {
    "ui.ani.e_4014UI": e_4014UI;
  }
}
