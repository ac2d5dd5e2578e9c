/*
 * Lays out one centred line of text over a stretched picture and swells both together. The
 * keyframes target the Box with compId 3, the parent of both, so text and picture cannot drift
 * apart.
 */
import { View } from "../../engine/stage/View.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";

/** Tip of one line that pulses softly. */
export const e_4007UI = defineLayout("ui.ani.e_4007UI", View, {
  type: "View",
  compId: 2,
  props: { width: 1334, height: 750 },
  child: [
    {
      type: "Box",
      compId: 3,
      child: [
        { type: "Image", props: { width: 703, height: 101, anchorX: 0.5, anchorY: 0.5, scaleX: 1.2 } },
        {
          type: "Text",
          props: {
            var: "lab", text: "欢迎来到星座占卜屋",
            width: 585, height: 63, anchorX: 0.5, anchorY: 0.5,
            fontSize: 27, color: "#f3e1a1", stroke: 2, strokeColor: "#1c1426", align: "center",
            valign: "middle",
          },
        },
      ],
    },
  ],
  animations: [
    {
      name: "ani1",
      frameRate: 30,
      action: 0,
      nodes: [
        {
          target: 3,
          keyframes: {
            x: [[0, 0]],
            y: [[0, 0]],
            scaleX: [[0, 1], [17, 1.1], [34, 1]],
            scaleY: [[0, 1], [17, 1.1], [34, 1]],
          },
        },
      ],
    },
  ],
});
/**
 * Scale runs 1, 1.1, 1 over 34 frames, about 1.1 seconds at 30 frames a second. It ends where it
 * began, so a repeat shows no jump.
 */
export type e_4007UI = InstanceType<typeof e_4007UI>;

declare module "../../engine/stage/LayoutRecord.ts" {
  interface RuntimeClasses {
    "ui.ani.e_4007UI": e_4007UI;
  }
}
