/*
 * Shows a small portrait under a dark cover, with a time label in the middle and a name beneath.
 * The scales multiply: 80 * 0.6 * 0.8 gives a portrait of 38.4. `maskSp` turns around the cover's
 * centre (40, 40), and its rotation of -90 moves angle 0 to the top.
 */
import { UIBaseView } from "../../core/UIBaseView.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";

/** Called creature with its remaining time. */
export const monstLifeUI = defineLayout("ui.item.monstLifeUI", UIBaseView, {
  type: "View",
  compId: 2,
  props: { runtime: "script/component/monstIcon", width: 80, height: 80, scaleX: 0.8, scaleY: 0.8 },
  child: [
    {
      type: "Box",
      props: { x: 52, y: 54, width: 80, height: 80, anchorX: 0.5, anchorY: 0.5, scaleX: 0.6, scaleY: 0.6 },
      child: [
        {
          type: "Image",
          props: {
            var: "headIcon", skin: "headIconiii/r_3001.png",
            width: 80, height: 80, centerX: 0, centerY: 0,
          },
        },
        {
          type: "Image",
          props: {
            var: "skillMask", skin: "game/game_zhehao.png",
            width: 80, height: 80, centerX: 0, centerY: 0,
          },
          child: [
            {
              type: "Sprite",
              props: {
                var: "maskSp", renderType: "mask",
                x: 40, y: 40, width: 80, height: 80, pivotX: 40, pivotY: 40, rotation: -90,
              },
            },
          ],
        },
        {
          type: "Label",
          props: {
            var: "time_txt",
            width: 90, height: 30, centerX: 0, centerY: 0,
            fontSize: 28, color: "#ffffff", stroke: 4, strokeColor: "#1c252a", align: "center",
            valign: "middle",
          },
        },
        {
          type: "Label",
          props: {
            var: "name_txt",
            y: 88, centerX: 0,
            fontSize: 30, color: "#ffffff", stroke: 5, strokeColor: "#1c252a", align: "center", valign: "middle",
          },
        },
        {
          type: "Image",
          props: {
            var: "mbox", skin: "game/game_zhehao.png",
            width: 78, height: 78, centerX: 0, centerY: -3,
            visible: false,
          },
        },
      ],
    },
  ],
});
/**
 * `skillMask` is visible from the start, while `mbox`, a second cover with the same picture, is
 * hidden. `time_txt` and `name_txt` have no text until it is set. The name sits at y 88, below the
 * 80 high box, so a parent that clips to the view's size could cut it off.
 */
export type monstLifeUI = InstanceType<typeof monstLifeUI>;
