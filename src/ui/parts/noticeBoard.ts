import type { LayoutNode } from "../../engine/stage/LayoutRecord.ts";
import { dialogFloor } from "./dialogFloor.ts";
import { dimBackground } from "./dimBackground.ts";

/** Board with `child`, a close button, and the picture `head` on its upper edge. */
export const noticeBoard = <const Child extends readonly LayoutNode[]>(head: string, ...child: Child) => [
  dimBackground,
  {
    type: "Image",
    props: { var: "father", ...dialogFloor, width: 833, height: 446, centerX: 0, centerY: 0 },
    child: [
      {
        type: "Image",
        props: { var: "content", width: 793, height: 428, top: 9, centerX: 1 },
        child: [{ type: "Image", props: { var: "title", skin: head, top: -36, centerX: 0 } }, ...child],
      },
      {
        type: "Image",
        props: { var: "no", name: "no", skin: "commercializeIV/notice_close.png", right: -30, top: -30 },
      },
      { type: "Box", props: { var: "yes", y: 516, width: 257, height: 75, centerX: -147, visible: false } },
    ],
  },
] as const satisfies readonly LayoutNode[];
