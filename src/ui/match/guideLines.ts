import type { LayoutNode } from "../../engine/stage/LayoutRecord.ts";

const LINE_END = {
  skin: "game/guide_light_spot.png",
  x: 863, y: 186, width: 52, height: 52, anchorX: 0.5, anchorY: 0.5,
  visible: false,
} as const;

/** Lines that lead the player, with a spot at the end of each. */
export const guideLines = [
  { type: "Image", props: { var: "guide_p", ...LINE_END } },
  { type: "Sprite", props: { var: "guideLine", x: 0, y: -1, visible: false } },
  { type: "Box", props: { var: "lindPos", y: -1, width: 0, height: 0, centerX: 0 } },
  {
    type: "Box",
    props: { x: 0, y: -1 },
    child: [
      { type: "Image", props: { var: "guide_p1", ...LINE_END } },
      { type: "Sprite", props: { var: "guideLine1", visible: false } },
      { type: "Image", props: { var: "guide_p2", ...LINE_END } },
      { type: "Sprite", props: { var: "guideLine2", visible: false } },
      { type: "Image", props: { var: "guide_p3", ...LINE_END } },
      { type: "Sprite", props: { var: "guideLine3", visible: false } },
      { type: "Image", props: { var: "guide_p4", ...LINE_END } },
      { type: "Sprite", props: { var: "guideLine4", visible: false } },
      { type: "Sprite", props: { var: "line0", visible: false } },
    ],
  },
] as const satisfies readonly LayoutNode[];
