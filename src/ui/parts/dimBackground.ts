import type { LayoutNode } from "../../engine/stage/LayoutRecord.ts";
import { wholeStage } from "./wholeStage.ts";

/** Dark background of a dialog. */
export const dimBackground = {
  type: "Box",
  props: { ...wholeStage, bgColor: "#0d0c0c", alpha: 0.6 },
} as const satisfies LayoutNode;
