import { defineLayout } from "../../engine/stage/defineLayout.ts";
import type { LayoutNode } from "../../engine/stage/LayoutRecord.ts";
import { View } from "../../engine/stage/View.ts";

const SLOTS = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10] as const;
type Slot = (typeof SLOTS)[number];

const icon = (slot: Slot) =>
  ({ type: "Image", props: { var: `buffIcon${slot}`, width: 50, height: 50, visible: false } }) as const satisfies LayoutNode;

/** Dark cover of an icon, in which the script draws a pie. */
const shade = (slot: Slot) =>
  ({
    type: "Box",
    props: { var: `buffMask${slot}`, width: 50, height: 50, bgColor: "#000000", alpha: 0.7, visible: false },
    child: [{ type: "Sprite", props: { renderType: "mask", x: 25, y: 25, rotation: -90 } }],
  }) as const satisfies LayoutNode;

/** Icons of the player's buffs. A dark pie shows the elapsed time. */
export const BuffBoxUI = defineLayout("ui.item.BuffBoxUI", View, {
  type: "View",
  compId: 2,
  props: { runtime: "script/component/BuffBox", width: 398, height: 7 },
  child: [...SLOTS.map(icon), ...SLOTS.map(shade)],
});
export type BuffBoxUI = InstanceType<typeof BuffBoxUI>;
