/*
 * Shows progress by masking. img_proFloor and the image after it share one size and place, 1005 by
 * 17 at bottom 69, so the second covers the first wherever its mask child proImg lets it show.
 * proImg starts at the full 1005, which means a full bar until code narrows or moves it; at a
 * width of 402, 40 percent would show. Both images have to be moved together to keep the overlap.
 * light is hidden and has no skin, so it needs both before it can be seen.
 */
import { UIBaseView } from "../../core/UIBaseView.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import { wholeStage } from "../parts/wholeStage.ts";

/** A bar and a tip while a match's files load. */
export const ResLoadViewUI = defineLayout("ui.view.ResLoadViewUI", UIBaseView, {
  type: "UIBaseView",
  compId: 2,
  props: { runtime: "script/ResLoadView", width: 1334, height: 750 },
  child: [
    { type: "Box", props: { var: "bg", ...wholeStage, bgColor: "#000000" } },
    {
      type: "Box",
      props: { var: "contentRoot", width: 1334, height: 750, centerX: 0, centerY: 0 },
      child: [
        { type: "Image", props: { name: "bg", skin: "gameiii/loading_1.jpg", width: 1800, height: 750, centerX: 0, centerY: 0 } },
        {
          type: "Image",
          props: { var: "bgImg", skin: "gameiii/loading_4.png", y: 80, width: 976, height: 491, centerX: -4 },
        },
        {
          type: "Image",
          props: {
            var: "img_proFloor", skin: "gameiii/loading_2.png",
            width: 1005, height: 17, bottom: 69, centerX: 0,
          },
        },
        {
          type: "Image",
          props: { skin: "gameiii/loading_3.png", width: 1005, height: 17, bottom: 69, centerX: 0 },
          child: [
            {
              type: "Box",
              props: { var: "proImg", renderType: "mask", width: 1005, height: 17, bgColor: "#ffffff" },
            },
          ],
        },
        {
          type: "Image",
          props: {
            var: "light",
            x: 156, width: 35, height: 38, bottom: 62, anchorX: 0.5, anchorY: 0.5, rotation: 57,
            visible: false,
          },
        },
        {
          type: "Image",
          props: {
            skin: "gameiii/loading_5.png",
            width: 35, height: 38, left: 140, bottom: 75, anchorX: 0.5, anchorY: 0.5,
          },
        },
        {
          type: "Label",
          props: {
            var: "tipText", text: "提示：柜子只能保护安静的人。",
            width: 900, height: 26, bottom: 97, centerX: 0, anchorX: 0.5, anchorY: 0.5,
            fontSize: 22, color: "#f8f8f5", align: "center", valign: "middle",
          },
        },
      ],
    },
  ],
});
/**
 * Instance type of the loading view. The layout holds no progress number, only the geometry of
 * proImg.
 */
export type ResLoadViewUI = InstanceType<typeof ResLoadViewUI>;
