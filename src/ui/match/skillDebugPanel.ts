import type { LayoutNode } from "../../engine/stage/LayoutRecord.ts";

const debug = { text: " ", fontSize: 22, color: "#7fe3ff" } as const;

/** Debug panel with values of skills and buffs. */
export const skillDebugPanel = {
  type: "Box",
  props: { var: "showBox", height: 750, left: 0, right: 0, centerY: 0, visible: false },
  child: [
    { type: "Label", props: { var: "showText0", ...debug, x: 450, y: 88, color: "#fdf6f6" } },
    { type: "Label", props: { var: "showText1", ...debug, centerX: -196, centerY: -234 } },
    { type: "Label", props: { var: "showText2", ...debug, centerX: -196, centerY: -180 } },
    { type: "Label", props: { var: "showText3", ...debug, centerX: -205, centerY: -157 } },
    { type: "Label", props: { var: "showText4", ...debug, centerX: -198, centerY: -115 } },
    { type: "Label", props: { var: "showText5", ...debug, centerX: 118, centerY: -135 } },
    { type: "Label", props: { var: "showText6", ...debug, centerX: -6, centerY: -265, color: "#fdf6f6" } },
    { type: "Label", props: { var: "showText7", ...debug, x: 874, y: 133 } },
    { type: "Label", props: { var: "showText11", ...debug, centerX: 224, centerY: -189 } },
    { type: "Label", props: { var: "showText22", ...debug, centerX: 224, centerY: -135 } },
    { type: "Label", props: { var: "showText33", ...debug, centerX: 494, centerY: -232 } },
  ],
} as const satisfies LayoutNode;
