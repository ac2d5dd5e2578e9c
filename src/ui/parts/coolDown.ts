import type { LayoutNode, NodeProps } from "../../engine/stage/LayoutRecord.ts";

interface CoolDown {
  /** Position and size of the dark cover. */
  cover: NodeProps;
  /** Width of the pie that cuts the cover, and its centre in both directions. */
  pie: { size: number; middle: number };
  label: NodeProps;
}

/** Cool-down of a button: a dark cover that shrinks clockwise, and the remaining seconds. */
export function coolDown({ cover, pie: { size, middle }, label }: CoolDown) {
  return [
    {
      type: "Image",
      props: { ...cover, var: "skillMask", skin: "game/game_zhehao.png", visible: false },
      child: [
        {
          type: "Sprite",
          props: {
            var: "maskSp", renderType: "mask",
            x: middle, y: middle, width: size, height: size, pivotX: size / 2, pivotY: size / 2, rotation: -90,
          },
        },
      ],
    },
    {
      type: "Label",
      props: {
        fontSize: 27, bold: true, color: "#fff3d0", stroke: 5, strokeColor: "#0b0910", align: "center", valign: "middle",
        ...label, var: "time_txt", text: "3.0s", visible: false,
      },
    },
  ] as const satisfies readonly LayoutNode[];
}
