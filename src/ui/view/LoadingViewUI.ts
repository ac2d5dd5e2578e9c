/*
 * Builds the loading screen as one centred 1334x750 box in which the progress area and the enter
 * button occupy the same place near the bottom. The progress area starts visible and the button
 * hidden, so the hand-over is a swap of the two. The bare import runs the tips module for its side
 * effects, since the record refers to that class only by the string in runtime. Animation ani1
 * finds the logo through target 3, which must equal the logo's compId, and fades it from opaque to
 * clear in 13 frames at 24 per second, about 0.54 seconds.
 */
import { UIBaseView } from "../../core/UIBaseView.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import "../item/CommonTipsUI.ts";

/** Loading screen: a progress bar, then a button to enter. */
export const LoadingViewUI = defineLayout("ui.view.LoadingViewUI", UIBaseView, {
  type: "UIBaseView",
  compId: 2,
  props: { runtime: "script/LoadingView", width: 1334, height: 750 },
  child: [
    {
      type: "Box",
      props: { var: "contentRoot", width: 1334, height: 750, centerX: 0, centerY: 0 },
      child: [
        {
          type: "Image",
          props: { var: "bg", skin: "loading/logo_purple_bg.jpg", width: 1800, height: 750, centerX: 0, centerY: 0 },
        },
        {
          type: "Image",
          compId: 3,
          props: {
            skin: "loading/logo_logo.png",
            y: 74, width: 967, height: 293, centerX: 15, scaleX: 0.9, scaleY: 0.9,
          },
        },
        {
          type: "Box",
          props: { var: "progressBox", y: 603, width: 1156, height: 147, centerX: 0 },
          child: [
            {
              type: "Image",
              props: { skin: "loading/logo_jindu_2.png", width: 1050, height: 4, bottom: 83, centerX: 0 },
            },
            {
              type: "Image",
              props: {
                var: "light", skin: "loading/cg_jindu_3_1.png",
                x: -12, width: 313, height: 121, bottom: 27, anchorX: 0.5, anchorY: 0.5,
                visible: false,
              },
            },
            {
              type: "Box",
              props: { width: 1181, height: 4, bottom: 83, centerX: 0 },
              child: [
                {
                  type: "Image",
                  props: {
                    var: "proImg", skin: "loading/logo_jindu_1.png", sizeGrid: "0,308,0,155",
                    y: -119, width: 1181, height: 142,
                  },
                },
              ],
            },
            {
              type: "Label",
              props: {
                var: "progressText", text: "游戏加载中,请稍后",
                width: 170, height: 20, bottom: 107, centerX: 0,
                fontSize: 16, color: "#e8ddf7", align: "center",
              },
            },
          ],
        },
        {
          type: "Image",
          props: { var: "btn_enter", skin: "loading/logo_button.png", y: 597, centerX: 0, visible: false },
        },
        {
          type: "Image",
          props: {
            name: "light_strip", skin: "game/sweep_light.png",
            width: 64, height: 750, centerX: 0, centerY: 0,
            alpha: 0, blendMode: "lighter", visible: false,
          },
        },
        {
          type: "CommonTips",
          props: { var: "closebetatest", runtime: "ui.item.CommonTipsUI", x: -10, visible: false },
        },
        {
          type: "Label",
          props: {
            text: "适度游戏益脑，沉迷游戏伤身",
            y: 678, width: 373, height: 30, centerX: 0,
            fontSize: 20, color: "#e8ddf7", stroke: 2, strokeColor: "#1a1228", align: "center", valign: "middle",
          },
        },
        {
          type: "Label",
          props: {
            text: "合理安排时间，享受健康生活",
            y: 708, width: 373, height: 30, centerX: 0,
            fontSize: 20, color: "#e8ddf7", stroke: 2, strokeColor: "#1a1228", align: "center", valign: "middle",
          },
        },
        {
          type: "Image",
          props: {
            var: "ageBadge", skin: "loading/16+.png",
            width: 250, height: 319, right: 34, bottom: 22, anchorX: 0.5, anchorY: 0.5, scaleX: 0.25, scaleY: 0.25,
            visible: false,
          },
        },
      ],
    },
  ],
  animations: [
    {
      name: "ani1",
      frameRate: 24,
      action: 0,
      nodes: [{ target: 3, keyframes: { alpha: [[0, 1], [13, 0]] } }],
    },
  ],
});
/**
 * Instances start with the light, the enter button, the tips and the age badge hidden. The light
 * strip is held back twice, by visible false and by alpha 0, so both must change before it shows.
 * It has a name but no var, so code has to look it up by that name. The fill image proImg keeps
 * 308 and 155 pixels of its width as unstretched ends, so below 463 no middle part is left to
 * shrink. The badge is drawn at a quarter of its size, 62.5 by 79.75.
 */
export type LoadingViewUI = InstanceType<typeof LoadingViewUI>;
