import { View } from "../../engine/stage/View.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";

/** A light that sweeps over a pressed button. Its three pictures get the button's skin. */
export const SaoGuangBtnUI = defineLayout("ui.ani.SaoGuangBtnUI", View, {
  type: "View",
  compId: 2,
  props: { runtime: "script/item/SaoGuangBtn", width: 300, height: 100, zOrder: 2 },
  child: [
    {
      type: "Box",
      compId: 3,
      props: { y: 50, centerX: 8 },
      child: [
        {
          type: "Image",
          props: {
            var: "home_turtle_mode", skin: "game/home_turtle_mode.png",
            x: -17, anchorY: 0.5, zOrder: 1,
          },
        },
        {
          type: "Box",
          props: { name: "1", zOrder: 2 },
          child: [
            {
              type: "Image",
              props: {
                var: "home_turtle_mask", renderType: "mask", skin: "game/home_turtle_mode.png",
                x: -17, anchorY: 0.5,
              },
            },
            {
              type: "Image",
              compId: 4,
              props: {
                name: "saoguang", skin: "game/sweep_light.png",
                x: -360, anchorX: 0.5, anchorY: 0.5, scaleX: 2, scaleY: 2, rotation: -20,
                alpha: 0.5, blendMode: "lighter",
              },
            },
          ],
        },
        {
          type: "Image",
          compId: 5,
          props: {
            var: "home_turtle_glow", skin: "game/home_turtle_mode.png",
            x: -17, anchorY: 0.5, zOrder: 3,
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
        { target: 3, keyframes: { visible: [[0, false], [1, true]] } },
        { target: 4, keyframes: { x: [[0, -50], [10, 360]], scaleX: [[0, 0.7], [10, 2]] } },
        { target: 5, keyframes: { alpha: [[0, 0], [7, 0], [14, 1], [26, 0]] } },
      ],
    },
  ],
});
export type SaoGuangBtnUI = InstanceType<typeof SaoGuangBtnUI>;
