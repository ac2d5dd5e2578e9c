import { View } from "../../engine/stage/View.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";

/** Texts of the line, with an outline for bright backgrounds. */
const text = { text: "", height: 18, fontSize: 21, color: "#ffffff", stroke: 4, strokeColor: "#12151c", valign: "middle" } as const;

/** Line of the message box. The script arranges its parts. */
export const GameMsgItemUI = defineLayout("ui.item.GameMsgItemUI", View, {
  type: "View",
  compId: 2,
  props: { width: 540, height: 34 },
  child: [
    {
      type: "Image",
      props: { var: "bg", sizeGrid: "10,30,10,30", width: 400, height: 44, centerY: 0, alpha: 0.25 },
    },
    {
      type: "Label",
      props: { ...text, var: "head_title", text: "提示", x: -5, centerY: -1, fontSize: 20, color: "#ff0000" },
    },
    {
      type: "Image",
      props: {
        var: "selfIcon", skin: "gameiii/game_msg_self.png",
        x: 51, y: 7, centerY: 0, scaleX: 0.7, scaleY: 0.7,
        visible: false,
      },
    },
    { type: "Label", props: { ...text, var: "desc", x: 53, centerY: 0 } },
    {
      type: "Label",
      props: { ...text, var: "name1", x: 107, centerY: 0, underline: true, visible: false },
    },
    { type: "Label", props: { ...text, var: "desc1", x: 171, centerY: 0, visible: false } },
    {
      type: "Label",
      props: { ...text, var: "name2", x: 215, centerY: 0, visible: false },
    },
    { type: "Label", props: { ...text, var: "desc2", x: 68.5, centerY: 0, visible: false } },
    {
      type: "Image",
      props: {
        var: "prop_icons",
        x: 374.5, centerY: 0, anchorX: 0.5, anchorY: 0.5, scaleX: 0.6, scaleY: 0.6,
        visible: false,
      },
    },
  ],
});
export type GameMsgItemUI = InstanceType<typeof GameMsgItemUI>;
