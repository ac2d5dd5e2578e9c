/*
 * Prepares two groups of hidden marks, five for `boss` and four for `hide`. Both the group and the
 * mark start invisible, so both must be switched on before a mark can be seen.
 */
import { UIBaseView } from "../../core/UIBaseView.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import type { LayoutNode } from "../../engine/stage/LayoutRecord.ts";

/**
 * The pivot is half of 256, so a mark is placed and turned around its centre. At scale 0.2 it
 * appears 51.2 wide.
 */
const mark = <Name extends string>(name: Name) =>
  ({
    type: "Image",
    props: { var: name, width: 256, height: 256, pivotX: 128, pivotY: 128, scaleX: 0.2, scaleY: 0.2, visible: false },
  }) as const satisfies LayoutNode;

/** Marks of catchers behind walls. */
export const TeamIndicationUI = defineLayout("ui.item.TeamIndicationUI", UIBaseView, {
  type: "View",
  compId: 2,
  props: { runtime: "script/item/IconIndicationView", width: 1344, height: 750 },
  child: [
    {
      type: "Box",
      props: { var: "bossindication", visible: false },
      child: [mark("boss_1"), mark("boss_2"), mark("boss_3"), mark("boss_4"), mark("boss_5")],
    },
    {
      type: "Box",
      props: { var: "hideindication", visible: false },
      child: [mark("hide_1"), mark("hide_2"), mark("hide_3"), mark("hide_4")],
    },
  ],
});
export type TeamIndicationUI = InstanceType<typeof TeamIndicationUI>;
