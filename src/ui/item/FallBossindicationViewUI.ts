import { View } from "../../engine/stage/View.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";

/** Shows the catcher where hiders have fallen. */
export const FallBossindicationViewUI = defineLayout("ui.item.FallBossindicationViewUI", View, {
  type: "View",
  compId: 2,
  props: { runtime: "script/item/FallBossindicationView", width: 1334, height: 750, mouseEnabled: false },
  child: [
    {
      type: "Box",
      props: {
        var: "indicator1",
        x: 515, y: 697, width: 100, height: 100, anchorX: 0.5, anchorY: 0.5,
        visible: false,
      },
      child: [
        {
          type: "Image",
          props: {
            skin: "gameiii/game_gemstone_hearing_floor.png",
            x: 49, y: 41, width: 68, height: 76, anchorX: 0.5, anchorY: 0.45,
          },
        },
        {
          type: "Image",
          props: {
            name: "headicon", skin: "headIconiii/r_1001.png",
            x: 50, y: 43, width: 60, height: 60, anchorX: 0.5, anchorY: 0.5,
            alpha: 0.6,
          },
        },
      ],
    },
    {
      type: "Box",
      props: {
        var: "indicator2",
        x: 515, y: 697, width: 100, height: 100, anchorX: 0.5, anchorY: 0.5,
        visible: false,
      },
      child: [
        {
          type: "Image",
          props: {
            skin: "gameiii/game_gemstone_hearing_floor.png",
            x: 49, y: 42, width: 68, height: 76, anchorX: 0.5, anchorY: 0.45,
          },
        },
        {
          type: "Image",
          props: {
            name: "headicon", skin: "headIconiii/r_1001.png",
            x: 50, y: 43, width: 60, height: 60, anchorX: 0.5, anchorY: 0.5,
            alpha: 0.6,
          },
        },
      ],
    },
    {
      type: "Box",
      props: {
        var: "indicator3",
        x: 515, y: 697, width: 100, height: 100, anchorX: 0.5, anchorY: 0.5,
        visible: false,
      },
      child: [
        {
          type: "Image",
          props: {
            skin: "gameiii/game_gemstone_hearing_floor.png",
            x: 49, y: 42, width: 68, height: 76, anchorX: 0.5, anchorY: 0.45,
          },
        },
        {
          type: "Image",
          props: {
            name: "headicon", skin: "headIconiii/r_1001.png",
            x: 50, y: 43, width: 60, height: 60, anchorX: 0.5, anchorY: 0.5,
            alpha: 0.6,
          },
        },
      ],
    },
    {
      type: "Box",
      props: {
        var: "indicator4",
        x: 515, y: 697, width: 100, height: 100, anchorX: 0.5, anchorY: 0.5,
        visible: false,
      },
      child: [
        {
          type: "Image",
          props: {
            skin: "gameiii/game_gemstone_hearing_floor.png",
            x: 49, y: 42, width: 68, height: 76, anchorX: 0.5, anchorY: 0.45,
          },
        },
        {
          type: "Image",
          props: {
            name: "headicon", skin: "headIconiii/r_1001.png",
            x: 50, y: 43, width: 60, height: 60, anchorX: 0.5, anchorY: 0.5,
            alpha: 0.6,
          },
        },
      ],
    },
  ],
});
export type FallBossindicationViewUI = InstanceType<typeof FallBossindicationViewUI>;
