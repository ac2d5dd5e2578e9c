import { View } from "../../engine/stage/View.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";

/** Three lines of story on a black page. */
export const cg00_aniUI = defineLayout("ui.ani.cg00_aniUI", View, {
  type: "View",
  compId: 2,
  props: { visible: false },
  child: [
    {
      type: "Box",
      props: { x: 667, y: 375 },
      child: [
        {
          type: "Image",
          compId: 3,
          props: { name: "font_01", skin: "cg/0-1.png", y: -100, anchorX: 0.5, anchorY: 0.5, zOrder: 1 },
        },
        {
          type: "Image",
          compId: 4,
          props: { name: "font_02", skin: "cg/0-2.png", anchorX: 0.5, anchorY: 0.5, zOrder: 1 },
        },
        {
          type: "Image",
          compId: 5,
          props: { name: "font_03", skin: "cg/0-3.png", y: 94, anchorX: 0.5, anchorY: 0.5, zOrder: 1 },
        },
        {
          type: "Image",
          props: { skin: "game/black.png", anchorX: 0.5, anchorY: 0.5, scaleX: 30, scaleY: 15 },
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
        { target: 3, keyframes: { alpha: [[0, 0], [60, 0], [80, 1], [300, 1]] } },
        { target: 4, keyframes: { alpha: [[0, 0], [100, 0], [120, 1], [300, 1]] } },
        { target: 5, keyframes: { alpha: [[0, 0], [140, 0], [160, 1], [300, 1]] } },
      ],
    },
  ],
});
export type cg00_aniUI = InstanceType<typeof cg00_aniUI>;
