import type { LayoutNode, NodeProps } from "../../engine/stage/LayoutRecord.ts";

/** Bar with a symbol and a number. `name`: member of the number. */
export const counter = <Name extends string>(name: Name, symbol: NodeProps) => [
  {
    type: "Image",
    props: {
      skin: "commercializeiii/home_money_floor.png", sizeGrid: "0,38,0,12",
      x: 14, y: 7, width: 163, height: 35,
    },
  },
  { type: "Image", props: symbol },
  {
    type: "Label",
    props: {
      var: name, text: "0",
      x: 89, y: 25, width: 95, height: 23, anchorX: 0.5, anchorY: 0.5,
      fontSize: 21, color: "#ffffff", align: "center", valign: "middle",
    },
  },
] as const satisfies readonly LayoutNode[];
