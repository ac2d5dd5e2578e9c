/*
 * Builds the layout node of a hidden button with a speech bubble and its caption. The caller gives
 * the three places and the bubble's `var`; skins, sizes and text are fixed here.
 */
import type { LayoutNode, NodeProps } from "../../engine/stage/LayoutRecord.ts";

/**
 * Each place is spread first in its props, so a width or height given here loses to the fixed one.
 */
type Places = Readonly<Record<"button" | "tip" | "text", NodeProps>>;

/** Button to try a character after a video. `tip`: name of the speech bubble's member. */
export const tryVideoButton = <Tip extends string>(tip: Tip, at: Places) => ({
  type: "Image",
  props: {
    ...at.button, var: "tryVideoBtn", skin: "commercializeIV/video_try_button.png",
    width: 208, height: 58, zOrder: 2,
    visible: false,
  },
  child: [
    {
      type: "Image",
      props: {
        ...at.tip, var: tip, skin: "commercializeiii/Gloamveil_qipao.png", sizeGrid: "12,17,18,47",
        width: 312, height: 50,
      },
      child: [
        {
          type: "Label",
          props: {
            ...at.text, text: "试用角色能获取角色碎片哦！",
            width: 300, height: 22,
            fontSize: 22, color: "#312c21", align: "center",
          },
        },
      ],
    },
  ],
}) as const satisfies LayoutNode;
