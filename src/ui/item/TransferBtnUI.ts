/*
 * Builds a button from an icon, a dark cover and a time label, the last two hidden at first.
 * `maskSp` limits the cover to the shape drawn in it, and the layout itself draws none. Its
 * rotation of -90 makes a sector that begins at angle 0 start at the top instead of the right.
 */
import { View } from "../../engine/stage/View.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";

/** Go through the portal. */
export const TransferBtnUI = defineLayout("ui.item.TransferBtnUI", View, {
  type: "View",
  compId: 2,
  props: { runtime: "script/component/TransferBtn", width: 128, height: 128 },
  child: [
    {
      type: "Box",
      props: { var: "btn", x: 64, y: 64, width: 128, height: 128, anchorX: 0.5, anchorY: 0.5 },
      child: [
        { type: "Image", props: { skin: "gameiii/game_icon_transfer.png", width: 127, height: 139 } },
        {
          type: "Image",
          props: {
            var: "skillMask", skin: "game/game_zhehao.png",
            x: 5, y: 5.5, width: 73, height: 73, scaleX: 1.6, scaleY: 1.6,
            visible: false,
          },
          child: [
            {
              type: "Sprite",
              props: {
                var: "maskSp", renderType: "mask",
                x: 43, y: 43, width: 86, height: 86, pivotX: 43, pivotY: 43, rotation: -90,
              },
            },
          ],
        },
        {
          type: "Label",
          props: {
            var: "time_txt", text: "3.0s",
            x: 23, y: 49.5, width: 82, height: 29,
            fontSize: 23, color: "#ffffff", stroke: 2, strokeColor: "#1c252a", align: "center",
            valign: "middle", visible: false,
          },
        },
      ],
    },
  ],
});
/**
 * The label's middle is x 23 + 82 / 2 = 64 and y 49.5 + 29 / 2 = 64, the centre of the button; a
 * new size needs a new position.
 */
export type TransferBtnUI = InstanceType<typeof TransferBtnUI>;
