import { View } from "../../engine/stage/View.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import "../ani/DcBtn_efUI.ts";

const middle = { x: 220, y: 220, anchorX: 0.5, anchorY: 0.5 } as const;
const ring = { x: 23, y: 21, width: 400, height: 400 } as const;
const mask = { x: -50, y: -50, width: 500, height: 500 } as const;

/** Timing game of a crystal machine: press while the pointer is inside the bright zone of the ring. */
export const GameQteViewUI = defineLayout("ui.item.GameQteViewUI", View, {
  type: "View",
  compId: 2,
  props: { runtime: "script/component/GamePuzzleView", width: 1334, height: 750, mouseThrough: true },
  child: [
    {
      type: "Box",
      props: { var: "bg", left: 0, right: 0, height: 750, centerY: 0, mouseThrough: true },
      child: [
        { type: "Image", props: { var: "shade", skin: "game/impact_shade.png", y: -185, width: 2007, height: 1238, centerX: -120, alpha: 0.25 } },
        { type: "Image", props: { var: "btn_exit", skin: "commercializeiii/impact_button_2.png", centerX: -400, bottom: 130 } },
        {
          type: "Box",
          props: { y: 150, width: 440, height: 440, right: 30, scaleX: 0.86, scaleY: 0.86 },
          child: [
            {
              type: "Box",
              props: { var: "face", width: 440, height: 440 },
              child: [
                { type: "Image", props: { var: "impac", skin: "commercializeiii/impact_floor_1.png", ...middle } },
                {
                  type: "Image",
                  props: { var: "impact_floor_3", skin: "commercializeiii/impact_floor_3.png", ...ring },
                  child: [{ type: "Sprite", props: { var: "pie_normal", renderType: "mask", ...mask } }],
                },
              ],
            },
            {
              type: "Image",
              props: { skin: "game/impact_charge.png", width: 440, height: 440 },
              child: [{ type: "Sprite", props: { var: "pie_charge", renderType: "mask", width: 440, height: 440 } }],
            },
            {
              type: "Image",
              props: { var: "impact_floor_4", skin: "game/impact_floor_4.png", ...ring },
              child: [{ type: "Sprite", props: { var: "pie_perfect", renderType: "mask", ...mask } }],
            },
            {
              type: "Box",
              props: { var: "box_angle", x: 220, y: 220, width: 544, height: 17, pivotY: 9, scaleX: 0.3, scaleY: 0.3 },
              child: [
                {
                  type: "Image",
                  props: { skin: "commercializeiii/impact_pointer.png", x: 540, y: 8.5, width: 100, height: 270, anchorX: 0.5, anchorY: 0.5, rotation: 90 },
                },
              ],
            },
            { type: "Image", props: { var: "combof", centerX: 0, centerY: 0 } },
            { type: "Image", props: { var: "combo", centerX: 0, centerY: 0 } },
            {
              type: "Image",
              props: { var: "btn_speed", skin: "commercializeiii/impact_button_1.png", ...middle, scaleX: 1.35, scaleY: 1.35, visible: false },
              child: [
                // A large touch area at the right side, so that the player needn't aim.
                { type: "Image", props: { var: "btn_speeds", skin: "game/black.png", x: -150, y: -400, width: 1000, height: 900, alpha: 0 } },
              ],
            },
            { type: "DcBtn_ef", props: { var: "shine_ani", runtime: "ui.ani.DcBtn_efUI", x: 220, y: 220, scaleX: 0.5, scaleY: 0.5, visible: false } },
            { type: "Sprite", props: { var: "pressWords", texture: "commercializeiii/impact_wenan.png", x: 61, y: 445, visible: false } },
          ],
        },
      ],
    },
  ],
});
export type GameQteViewUI = InstanceType<typeof GameQteViewUI>;
