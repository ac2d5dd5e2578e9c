import { View } from "../../engine/stage/View.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";

/** Shows through the walls where catchers are. */
export const TeamIndicationUI = defineLayout("ui.item.TeamIndicationUI", View, {
  type: "View",
  compId: 2,
  props: { runtime: "script/item/IconIndicationView", width: 1344, height: 750 },
  child: [
    {
      type: "Box",
      props: { var: "bossindication", visible: false },
      child: [
        {
          type: "Image",
          props: { var: "boss_1", pivotX: 128, pivotY: 128, scaleX: 0.2, scaleY: 0.2, visible: false },
        },
        {
          type: "Image",
          props: { var: "boss_2", pivotX: 128, pivotY: 128, scaleX: 0.2, scaleY: 0.2, visible: false },
        },
        {
          type: "Image",
          props: { var: "boss_3", pivotX: 128, pivotY: 128, scaleX: 0.2, scaleY: 0.2, visible: false },
        },
        {
          type: "Image",
          props: { var: "boss_4", pivotX: 128, pivotY: 128, scaleX: 0.2, scaleY: 0.2, visible: false },
        },
        {
          type: "Image",
          props: { var: "boss_5", pivotX: 128, pivotY: 128, scaleX: 0.2, scaleY: 0.2, visible: false },
        },
      ],
    },
    {
      type: "Box",
      props: { var: "hideindication", visible: false },
      child: [
        {
          type: "Image",
          props: { var: "hide_1", pivotX: 128, pivotY: 128, scaleX: 0.2, scaleY: 0.2, visible: false },
        },
        {
          type: "Image",
          props: {
            var: "hide_2",
            width: 256, height: 256, pivotX: 128, pivotY: 128, scaleX: 0.2, scaleY: 0.2,
            visible: false,
          },
        },
        {
          type: "Image",
          props: {
            var: "hide_3",
            width: 256, height: 256, pivotX: 128, pivotY: 128, scaleX: 0.2, scaleY: 0.2,
            visible: false,
          },
        },
        {
          type: "Image",
          props: {
            var: "hide_4",
            width: 256, height: 256, pivotX: 128, pivotY: 128, scaleX: 0.2, scaleY: 0.2,
            visible: false,
          },
        },
      ],
    },
  ],
});
export type TeamIndicationUI = InstanceType<typeof TeamIndicationUI>;
