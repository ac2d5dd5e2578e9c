/*
 * Shows a map picture with its goal, a confirm button and an arrow on either side. The arrows and
 * costBox stay out of sight until code turns them on; the single flag on costBox covers its band,
 * icon and number together. cost has no initial text, so it needs one before the box is of use.
 * costBox and sure_btn both give 154 as their distance from the right edge and so move together on
 * stages of other widths.
 */
import { UIBaseView } from "../../core/UIBaseView.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import { PLACE_GROUND } from "../parts/placeGround.ts";

/**
 * Moves the reference point to a node's middle. The left arrow depends on it: it is the right
 * arrow's picture turned by 180 degrees, which stays in place only when it turns around its
 * centre. In costBox the icon at x 111 with width 62 covers 80 to 142, and the number starts at
 * 142.
 */
const centred = { anchorX: 0.5, anchorY: 0.5 } as const;

/** Choice of the map for the next match. */
export const SelMapViewUI = defineLayout("ui.view.SelMapViewUI", UIBaseView, {
  type: "UIBaseView",
  compId: 2,
  props: { runtime: "script/SelMapView", width: 1334, height: 750, bgColor: PLACE_GROUND },
  child: [
    {
      type: "Box",
      props: { var: "contentBox", height: 750, left: 1, right: 1, centerY: 0 },
      child: [
        { type: "Image", props: { var: "bg", skin: "gameiii/loading_1.jpg", width: 1800, height: 750, centerX: 0, centerY: 0 } },
        { type: "Image", props: { var: "quitBtn", skin: "gameiii/dream_close.png", x: -13, y: 22 } },
        {
          type: "Box",
          props: { var: "costBox", width: 275, height: 84, right: 154, bottom: 97, visible: false },
          child: [
            {
              type: "Image",
              props: { skin: "game/black.png", x: 137.5, y: 42, width: 256, height: 55, ...centred, alpha: 0.4 },
            },
            {
              type: "Image",
              props: {
                skin: "commercializeiii/boss_pass_check.png", ...centred,
                x: 111, y: 41, width: 62, height: 62,
              },
            },
            {
              type: "Label",
              props: {
                var: "cost",
                x: 142, y: 29, width: 80, height: 31,
                fontSize: 30, color: "#ffffff", stroke: 4, strokeColor: "#000000", valign: "middle",
              },
            },
          ],
        },
        {
          type: "Image",
          props: { var: "sure_btn", skin: "gameiii/dream_button.png", right: 154, bottom: 44, ...centred },
        },
        { type: "Image", props: { name: "picture", skin: "gameiii/loading_4.png", centerX: 0, centerY: -50 } },
        {
          type: "Image",
          props: { skin: "gameiii/loading_5.png", width: 35, height: 35, bottom: 75, centerX: -507, ...centred },
        },
        {
          type: "Label",
          props: {
            var: "goal", text: "点亮4颗水晶，触摸圣杯，再逃出大门",
            centerX: -130, bottom: 67, width: 700, height: 40,
            fontSize: 26, color: "#f3e1a1", stroke: 3, strokeColor: "#0a0810", valign: "middle",
          },
        },
        {
          type: "Image",
          props: {
            var: "leftArrow", skin: "gameiii/dream_arrow.png", ...centred,
            left: 50, centerY: 0, rotation: 180,
            visible: false,
          },
        },
        {
          type: "Image",
          props: {
            var: "rightArrow", skin: "gameiii/dream_arrow.png", ...centred,
            right: 50, centerY: 0,
            visible: false,
          },
        },
      ],
    },
  ],
});
/**
 * Computed from the class, so it stays in step with the layout.
 */
export type SelMapViewUI = InstanceType<typeof SelMapViewUI>;
