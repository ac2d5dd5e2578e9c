import type { LayoutNode } from "../../engine/stage/LayoutRecord.ts";

const text = { fontSize: 28, stroke: 1, strokeColor: "#4e331d" } as const;

/** Remaining time of a character's trial. `name`: member of both texts. */
export const freeTime = <Name extends string>(name: Name) => ({
  type: "Label",
  props: { var: name, text: "免费试用剩余 ", y: 645, centerX: 0, zOrder: 2, ...text, color: "#ffffff", visible: false },
  child: [
    {
      type: "Label",
      props: {
        var: "freeTimeValue", text: "00:00", ...text,
        width: 83.4228515625, height: 25, right: -91, centerY: 0, zOrder: 2,
        color: "#dedc6b",
      },
    },
  ],
}) as const satisfies LayoutNode;
