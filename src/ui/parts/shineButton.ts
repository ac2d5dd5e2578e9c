import type { LayoutNode } from "../../engine/stage/LayoutRecord.ts";
import "../ani/DcBtn_efUI.ts";

/** Id of the node that `popIn` animates. */
export const BUTTON_ID = 3;

/** Round button with `child`, and its shine. Both start hidden. */
export const shineButton = <const Child extends readonly LayoutNode[]>(...child: Child) => [
  {
    type: "Box",
    compId: BUTTON_ID,
    props: {
      var: "btn",
      x: 64, y: 64, width: 128, height: 128, anchorX: 0.5, anchorY: 0.5,
      visible: false,
    },
    child,
  },
  {
    type: "DcBtn_ef",
    props: {
      var: "shine_ani", runtime: "ui.ani.DcBtn_efUI",
      x: 64, y: 64, scaleX: 0.4, scaleY: 0.4,
      visible: false,
    },
  },
] as const satisfies readonly LayoutNode[];
