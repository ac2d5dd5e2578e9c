import { View } from "../../engine/stage/View.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import "../ani/DcBtn_efUI.ts";
import { dialOffset } from "../parts/dialOffset.ts";

/** Charging a crystal machine: stop the pointer inside the bright part of the ring. */
export const GameQteViewUI = defineLayout("ui.item.GameQteViewUI", View, {
  type: "View",
  compId: 2,
  props: { runtime: "script/component/GamePuzzleView", width: 1334, height: 750, mouseThrough: true },
  child: [
    { type: "Image" },
    {
      type: "Box",
      props: { var: "bg", width: 1334, height: 750, centerX: 0, centerY: 0, anchorX: 0.5, anchorY: 0.5 },
      child: [
        {
          type: "Image",
          props: { skin: "game/impact_shade.png", x: -361, y: -185, width: 2007, height: 1238, alpha: 0.7 },
        },
        {
          type: "Box",
          props: { width: 190, height: 17, bottom: 170, centerX: dialOffset - 30 },
          child: [
            {
              type: "Image",
              props: {
                skin: "gameiii/impact_floor_2.png", sizeGrid: "4,5,4,5",
                y: 2, width: 190, height: 10, centerX: 0,
              },
            },
            {
              type: "Image",
              props: {
                var: "proImg", skin: "gameiii/impact_fill.png", sizeGrid: "4,5,4,5",
                width: 155, height: 14,
              },
            },
            {
              type: "Image",
              props: { skin: "commercializeiii/home_money_2_1.png", x: -36, y: -15, width: 128, scaleX: 0.3, scaleY: 0.3 },
            },
          ],
        },
        {
          type: "Box",
          props: { y: 50, width: 1334, height: 750 },
          child: [
            {
              type: "Image",
              props: {
                var: "btn_exit", skin: "commercializeiii/impact_button_2.png",
                right: 1012, bottom: 180,
              },
            },
            {
              type: "Box",
              props: { width: 1334, height: 750, centerX: dialOffset, centerY: 0 },
              child: [
                {
                  type: "Image",
                  props: {
                    var: "impac", skin: "commercializeiii/impact_floor_1.png",
                    y: 313, centerX: 3, anchorX: 0.5, anchorY: 0.5,
                  },
                },
                {
                  type: "Image",
                  props: {
                    var: "impact_floor_4", skin: "game/impact_floor_4.png",
                    x: 473, y: 114, width: 400, height: 400,
                  },
                  child: [
                    {
                      type: "Sprite",
                      props: {
                        var: "pie_perfect", renderType: "mask",
                        x: -50, y: -50, width: 500, height: 500,
                      },
                    },
                  ],
                },
                {
                  type: "Image",
                  props: {
                    var: "impact_floor_3", skin: "commercializeiii/impact_floor_3.png",
                    x: 473, y: 114, width: 400, height: 400,
                  },
                  child: [
                    {
                      type: "Sprite",
                      props: {
                        var: "pie_normal", renderType: "mask",
                        x: -50, y: -50, width: 500, height: 500,
                      },
                    },
                  ],
                },
                {
                  type: "Box",
                  props: {
                    var: "box_angle",
                    x: 670, y: 313, width: 544, height: 17, pivotY: 9, scaleX: 0.3, scaleY: 0.3,
                  },
                  child: [
                    {
                      type: "Image",
                      props: {
                        skin: "commercializeiii/impact_pointer.png",
                        x: 540, y: 8.5, width: 100, height: 270, anchorX: 0.5, anchorY: 0.5, rotation: 90,
                      },
                    },
                  ],
                },
              ],
            },
            {
              type: "Image",
              props: {
                var: "btn_speed", skin: "commercializeiii/impact_button_1.png",
                x: 1025, y: 509, bottom: 119, centerX: 419,
                visible: false,
              },
              child: [
                {
                  type: "Image",
                  props: {
                    var: "btn_speeds", skin: "game/black.png",
                    x: -127, y: -543, width: 6165, height: 784,
                    alpha: 0,
                  },
                },
                {
                  type: "Label",
                  props: { text: "", centerX: 0, centerY: 0, fontSize: 26, color: "#ffffff" },
                },
              ],
            },
            {
              type: "Sprite",
              props: { var: "pressWords", texture: "commercializeiii/impact_wenan.png", x: 556 + dialOffset, y: 270, scaleX: 0.7, scaleY: 0.7, visible: false },
            },
            {
              type: "Box",
              compId: 3,
              props: { x: 1087, y: 544, width: 1, height: 1, centerX: 420 },
              child: [
                {
                  type: "DcBtn_ef",
                  props: {
                    var: "shine_ani", runtime: "ui.ani.DcBtn_efUI",
                    scaleX: 0.4, scaleY: 0.4,
                    visible: false,
                  },
                },
              ],
            },
          ],
        },
        { type: "Image", props: { var: "combof", x: 548 + dialOffset, y: 329 } },
        { type: "Image", props: { var: "combo", x: 548 + dialOffset, y: 329 } },
      ],
    },
  ],
  animations: [
    {
      name: "ani1",
      frameRate: 30,
      action: 0,
      nodes: [
        { target: 3, keyframes: { centerX: [[0, 420]] } },
      ],
    },
  ],
});
export type GameQteViewUI = InstanceType<typeof GameQteViewUI>;
