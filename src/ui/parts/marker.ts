import type { LayoutNode } from "../../engine/stage/LayoutRecord.ts";

/** Mark with a head that the script moves to a character. `y`: position of its picture. */
export function marker<Index extends 1 | 2 | 3 | 4>(index: Index, skin: string, y: number, showsHead: boolean) {
  return {
    type: "Box",
    props: {
      var: `indicator${index}`,
      x: 515, y: 697, width: 100, height: 100, anchorX: 0.5, anchorY: 0.5,
      scaleX: 1.25, scaleY: 1.25, visible: false,
    },
    child: [
      { type: "Image", props: { skin, x: 49, y, width: 68, height: 76, anchorX: 0.5, anchorY: 0.45 } },
      {
        type: "Image",
        props: {
          name: "headicon", skin: "headIconiii/r_1001.png",
          x: 49, y: 41, width: 52, height: 52, anchorX: 0.5, anchorY: 0.5,
          alpha: 0.9, visible: showsHead,
        },
      },
    ],
  } as const satisfies LayoutNode;
}
