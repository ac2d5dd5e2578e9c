import { View } from "../../engine/stage/View.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";

/** One line of the match's messages. The script lays its parts out one after the other. */
export const GameMsgItemUI = defineLayout("ui.item.GameMsgItemUI", View, {
  type: "View",
  compId: 2,
  props: { width: 540, height: 34 },
  child: [
    {
      type: "Image",
      props: { var: "bg", sizeGrid: "10,30,10,30", width: 540, height: 44, centerY: 0, alpha: 0.25 },
    },
    {
      type: "Label",
      props: {
        var: "head_title", text: "提示",
        x: -5, height: 16, centerY: -1,
        fontSize: 15, color: "#ff0000", valign: "middle",
      },
    },
    {
      type: "Image",
      props: {
        var: "selfIcon", skin: "gameiii/game_msg_self.png",
        x: 51, y: 7, centerY: 0, scaleX: 0.7, scaleY: 0.7,
        visible: false,
      },
    },
    {
      type: "Label",
      props: {
        var: "desc", text: "",
        x: 53, height: 16, centerY: 0,
        fontSize: 13, color: "#ffffff", valign: "middle",
      },
    },
    {
      type: "Label",
      props: {
        var: "name1", text: "",
        x: 107, height: 16,
        fontSize: 13, underline: true, color: "#ffffff", valign: "middle", visible: false,
      },
    },
    {
      type: "Label",
      props: {
        var: "desc1", text: "",
        x: 171, y: 9, height: 16,
        fontSize: 13, color: "#ffffff", valign: "middle", visible: false,
      },
    },
    {
      type: "Label",
      props: {
        var: "name2", text: "",
        x: 215, width: 55, height: 16,
        fontSize: 13, color: "#ffffff", valign: "middle", wordWrap: true, visible: false,
      },
    },
    {
      type: "Label",
      props: {
        var: "desc2", text: "",
        x: 68.5, y: 9, height: 16,
        fontSize: 16, color: "#ffffff", valign: "middle", visible: false,
      },
    },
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
