import { View } from "../../engine/stage/View.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";

/** The flash of a button that has just become usable. */
export const DcBtn_efUI = defineLayout("ui.ani.DcBtn_efUI", View, {
  type: "View",
  compId: 2,
  props: { width: 256, height: 256 },
  child: [
    {
      type: "Box",
      props: { width: 256, height: 256 },
      child: [
        {
          type: "Image",
          compId: 3,
          props: {
            skin: "game/glow_burst.png",
            anchorX: 0.5, anchorY: 0.5, scaleX: 2, scaleY: 2,
            alpha: 0, blendMode: "lighter",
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
            scaleX: [[0, 2], [3, 2], [12, 4.5]],
            scaleY: [[0, 2], [3, 2], [12, 4.5]],
            alpha: [[0, 0], [3, 0], [7, 1], [12, 0]],
          },
        },
      ],
    },
  ],
});
export type DcBtn_efUI = InstanceType<typeof DcBtn_efUI>;

declare module "../../engine/stage/LayoutRecord.ts" {
  interface RuntimeClasses {
    "ui.ani.DcBtn_efUI": DcBtn_efUI;
  }
}
