import type { LayoutNode } from "../../engine/stage/LayoutRecord.ts";

/** Darkens what lies behind a dialog, over the widest stage too. */
export const dimBackground = {
  type: "Box",
  props: { width: 1800, height: 750, centerX: 0, centerY: 0, bgColor: "#0d0c0c", alpha: 0.6 },
} as const satisfies LayoutNode;
