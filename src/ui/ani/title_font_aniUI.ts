import { View } from "../../engine/stage/View.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";

/** Three lines at the beginning of the guided match, which fade in one after another. */
export const title_font_aniUI = defineLayout("ui.ani.title_font_aniUI", View, {
  type: "View",
  compId: 2,
  child: [
    {
      type: "Box",
      compId: 3,
      child: [
        {
          type: "Image",
          compId: 4,
          props: { name: "font_01", skin: "cg/font_01.png", y: -100, anchorX: 0.5, anchorY: 0.5, alpha: 0.9 },
        },
        {
          type: "Image",
          compId: 5,
          props: { name: "font_02", skin: "cg/font_02.png", anchorX: 0.5, anchorY: 0.5, alpha: 0.9 },
        },
        {
          type: "Image",
          compId: 6,
          props: { name: "font_03", skin: "cg/font_03.png", y: 100, anchorX: 0.5, anchorY: 0.5, alpha: 0.9 },
        },
      ],
    },
  ],
  animations: [
    {
      name: "ani1",
      frameRate: 20,
      action: 0,
      nodes: [
        { target: 4, keyframes: { alpha: [[0, 0], [20, 1], [90, 1], [110, 0]] } },
        { target: 5, keyframes: { alpha: [[0, 0], [25, 0], [45, 1], [90, 1], [110, 0]] } },
        { target: 6, keyframes: { alpha: [[0, 0], [50, 0], [70, 1], [90, 1], [110, 0]] } },
        { target: 3, keyframes: { visible: [[0, false], [1, true]] } },
      ],
    },
  ],
});
export type title_font_aniUI = InstanceType<typeof title_font_aniUI>;

declare module "../../engine/stage/LayoutRecord.ts" {
  interface RuntimeClasses {
    "ui.ani.title_font_aniUI": title_font_aniUI;
  }
}
