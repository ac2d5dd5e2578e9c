/*
 * Declares the demon dialog over a half transparent black box: a large picture with the warning
 * and a close button, and below it one action button. `videoStopBtn` and `killemo_btn` share the
 * same place, y 597 and `centerX` 0, and the same scale. Only the second is visible at the start,
 * and as the later child it is drawn on top, so showing the first means hiding the second.
 */
import { UIBaseView } from "../../core/UIBaseView.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";

/** Dialog after the demon's card: drive it away, or lose all prizes. */
export const DrawEmoViewUI = defineLayout("ui.view.DrawEmoViewUI", UIBaseView, {
  type: "UIBaseView",
  compId: 2,
  props: { runtime: "script/DrawEmoView", width: 1334, height: 750 },
  child: [
    {
      type: "Box",
      props: { width: 1334, height: 750, left: 0, right: 0, top: 0, bottom: 0, bgColor: "#000000", alpha: 0.5 },
    },
    {
      type: "Box",
      props: { var: "contentBox", width: 1334, height: 750, centerX: 0, centerY: 1 },
      child: [
        {
          type: "Image",
          props: { skin: "commercializeIV/demon_floor.png", y: 42, centerX: 0 },
          child: [
            { type: "Image", props: { skin: "commercializeIV/demon_wenan1.png", y: 62, centerX: 0 } },
            { type: "Image", props: { skin: "commercializeIV/demon_role.png", x: 291.85, y: 145.5 } },
            {
              type: "Label",
              props: {
                text: "现在离开，这一次的收获会全部归它",
                centerX: 0, centerY: 245,
                fontSize: 20, bold: true, color: "#b4f7ff", align: "center", valign: "middle",
              },
            },
            {
              type: "Box",
              props: { var: "back_btn", width: 84, height: 93, right: -62, top: 4 },
              child: [
                {
                  type: "Image",
                  props: {
                    skin: "commercializeIV/demon_close.png",
                    centerX: 0, centerY: 0, scaleX: 0.8, scaleY: 0.8,
                  },
                },
              ],
            },
          ],
        },
        {
          type: "Image",
          props: {
            var: "videoStopBtn", skin: "commercializeIV/demon_stop_1.png",
            y: 597, centerX: 0, scaleX: 0.8, scaleY: 0.8,
            visible: false,
          },
        },
        {
          type: "Image",
          props: {
            var: "killemo_btn", skin: "commercializeIV/demon_drive_away.png",
            y: 597, centerX: 0, scaleX: 0.8, scaleY: 0.8,
          },
        },
      ],
    },
  ],
});
/**
 * The close picture is scaled to 0.8 inside `back_btn`, whose own 84 by 93 stays unscaled, so the
 * named box keeps its size whatever the picture does. Its `right` of -62 leaves only 84 - 62 = 22
 * of its width over the dialog picture.
 */
export type DrawEmoViewUI = InstanceType<typeof DrawEmoViewUI>;
