import { View } from "../../engine/stage/View.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";

/** The player is blinded, or deafened. */
export const PerceiveViewUI = defineLayout("ui.item.PerceiveViewUI", View, {
  type: "View",
  compId: 2,
  props: { runtime: "script/item/PerceiveView", width: 400, height: 100 },
  child: [
    {
      type: "Box",
      props: { left: 0, right: 0, top: 0, bottom: 0 },
      child: [
        {
          type: "Image",
          props: { var: "blinded", skin: "gameiii/game_look.png", x: 108, y: 4, gray: true, visible: false },
          child: [
            {
              type: "Label",
              props: {
                text: "致盲",
                x: 92, y: 20, width: 109, height: 53,
                fontSize: 50, color: "#ffffff", visible: false,
              },
            },
          ],
        },
        {
          type: "Image",
          props: { var: "deafened", skin: "gameiii/game_hear.png", x: 195, y: 4, gray: true, visible: false },
          child: [
            {
              type: "Label",
              props: {
                text: "致聋",
                x: 92, y: 20, width: 109, height: 53,
                fontSize: 50, color: "#ffffff", visible: false,
              },
            },
          ],
        },
      ],
    },
  ],
});
export type PerceiveViewUI = InstanceType<typeof PerceiveViewUI>;
