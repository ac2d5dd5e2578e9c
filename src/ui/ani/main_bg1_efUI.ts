/*
 * Fades between two lobby pictures while a crystal turns in a three-second cycle, 60 frames at 20
 * a second. The crystal uses two layers that run through the same 30 pictures half a turn apart
 * and fade in opposite directions. The second background and the crystal's glow share the alpha
 * keys of the layer with compId 5, so they brighten and dim with it. The first and last alpha of
 * each track are equal, which lets the cycle repeat without a jump.
 */
import { View } from "../../engine/stage/View.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";

/** A background for the lobby: a crystal that turns and pulses. */
export const main_bg1_efUI = defineLayout("ui.ani.main_bg1_efUI", View, {
  type: "View",
  compId: 2,
  props: { width: 1334, height: 750 },
  child: [
    {
      type: "Box",
      child: [
        { type: "Image", props: { name: "bg", skin: "game/home_main_01.jpg", x: -233 } },
        { type: "Image", compId: 3, props: { skin: "game/home_main_02.jpg", x: -233, alpha: 0 } },
        {
          type: "Image",
          compId: 4,
          props: {
            skin: "game/crystal_glow.png",
            x: 662, y: 271, anchorX: 0.5, anchorY: 0.5,
            alpha: 0, blendMode: "lighter",
          },
        },
        {
          type: "Image",
          compId: 5,
          props: {
            skin: "game/crystal_gd_00.png",
            x: 662, y: 250, anchorX: 0.5, anchorY: 0.5, scaleX: 1.2, scaleY: 1.2,
            alpha: 0, blendMode: "lighter",
          },
        },
        {
          type: "Image",
          compId: 6,
          props: {
            skin: "game/crystal_gd_15.png",
            x: 662, y: 250, anchorX: 0.5, anchorY: 0.5, scaleX: 1.2, scaleY: 1.2,
            blendMode: "lighter",
          },
        },
      ],
    },
  ],
  animations: [
    {
      name: "ani1",
      frameRate: 20,
      action: 2,
      nodes: [
        { target: 3, keyframes: { alpha: [[0, 0], [30, 1], [60, 0]] } },
        { target: 4, keyframes: { alpha: [[0, 0], [30, 1], [60, 0]] } },
        {
          target: 5,
          keyframes: {
            skin: [
              [0, "game/crystal_gd_00.png"], [2, "game/crystal_gd_01.png"], [4, "game/crystal_gd_02.png"],
              [6, "game/crystal_gd_03.png"], [8, "game/crystal_gd_04.png"], [10, "game/crystal_gd_05.png"],
              [12, "game/crystal_gd_06.png"], [14, "game/crystal_gd_07.png"], [16, "game/crystal_gd_08.png"],
              [18, "game/crystal_gd_09.png"], [20, "game/crystal_gd_10.png"], [22, "game/crystal_gd_11.png"],
              [24, "game/crystal_gd_12.png"], [26, "game/crystal_gd_13.png"], [28, "game/crystal_gd_14.png"],
              [30, "game/crystal_gd_15.png"], [32, "game/crystal_gd_16.png"], [34, "game/crystal_gd_17.png"],
              [36, "game/crystal_gd_18.png"], [38, "game/crystal_gd_19.png"], [40, "game/crystal_gd_20.png"],
              [42, "game/crystal_gd_21.png"], [44, "game/crystal_gd_22.png"], [46, "game/crystal_gd_23.png"],
              [48, "game/crystal_gd_24.png"], [50, "game/crystal_gd_25.png"], [52, "game/crystal_gd_26.png"],
              [54, "game/crystal_gd_27.png"], [57, "game/crystal_gd_28.png"], [60, "game/crystal_gd_29.png"],
            ],
            alpha: [[0, 0], [30, 1], [60, 0]],
          },
        },
        {
          target: 6,
          keyframes: {
            skin: [
              [0, "game/crystal_gd_15.png"], [2, "game/crystal_gd_16.png"], [4, "game/crystal_gd_17.png"],
              [6, "game/crystal_gd_18.png"], [8, "game/crystal_gd_19.png"], [10, "game/crystal_gd_20.png"],
              [12, "game/crystal_gd_21.png"], [14, "game/crystal_gd_22.png"], [16, "game/crystal_gd_23.png"],
              [18, "game/crystal_gd_24.png"], [20, "game/crystal_gd_25.png"], [22, "game/crystal_gd_26.png"],
              [24, "game/crystal_gd_27.png"], [27, "game/crystal_gd_28.png"], [30, "game/crystal_gd_29.png"],
              [32, "game/crystal_gd_00.png"], [34, "game/crystal_gd_01.png"], [36, "game/crystal_gd_02.png"],
              [38, "game/crystal_gd_03.png"], [40, "game/crystal_gd_04.png"], [42, "game/crystal_gd_05.png"],
              [44, "game/crystal_gd_06.png"], [46, "game/crystal_gd_07.png"], [48, "game/crystal_gd_08.png"],
              [50, "game/crystal_gd_09.png"], [52, "game/crystal_gd_10.png"], [54, "game/crystal_gd_11.png"],
              [56, "game/crystal_gd_12.png"], [58, "game/crystal_gd_13.png"], [60, "game/crystal_gd_14.png"],
            ],
            alpha: [[0, 1], [30, 0], [60, 1]],
          },
        },
      ],
    },
  ],
});
/**
 * The half-turn offset hides where the picture list starts over. Layer 5 goes from picture 29 back
 * to 00 at the end of the cycle, when its alpha is 0. Layer 6 makes that step between frames 30
 * and 32, when its own alpha is about 0, and at the end it passes from 14 to 15 in full view.
 * Pictures change every two frames, except for two steps of three: 27 × 2 + 2 × 3 = 60 frames.
 * When adding pictures, keep both lists spanning 60 and the offset at half.
 */
export type main_bg1_efUI = InstanceType<typeof main_bg1_efUI>;
