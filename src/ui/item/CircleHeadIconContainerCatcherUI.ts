import { View } from "../../engine/stage/View.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";

/** The four hiders as the catcher sees them. */
export const CircleHeadIconContainerCatcherUI = defineLayout("ui.item.CircleHeadIconContainerCatcherUI", View, {
  type: "View",
  compId: 2,
  props: { runtime: "script/component/CircleHeadIconContainerCatcher", width: 389, height: 84, right: 0 },
  child: [
    {
      type: "Image",
      props: {
        var: "headbg", sizeGrid: "20,40,20,40",
        x: 33, width: 588, height: 74, top: 0, scaleX: 1.5, scaleY: 1.5,
      },
    },
    {
      type: "Image",
      props: {
        name: "plate", skin: "game/game_avatar_base_plate_2.png",
        x: 92, y: 50.5, width: 62, height: 62, anchorX: 0.5, anchorY: 0.5,
      },
    },
    {
      type: "Image",
      props: {
        name: "plate", skin: "game/game_avatar_base_plate_2.png",
        x: 161, y: 50.5, width: 62, height: 62, anchorX: 0.5, anchorY: 0.5,
      },
    },
    {
      type: "Image",
      props: {
        name: "plate", skin: "game/game_avatar_base_plate_2.png",
        x: 228, y: 48.5, width: 62, height: 62, anchorX: 0.5, anchorY: 0.5,
      },
    },
    {
      type: "Image",
      props: {
        name: "plate", skin: "game/game_avatar_base_plate_2.png",
        x: 297, y: 49.5, width: 62, height: 62, anchorX: 0.5, anchorY: 0.5,
      },
    },
    {
      type: "Image",
      props: { var: "icon1", x: 92, y: 47.5, width: 60, height: 60, anchorX: 0.5, anchorY: 0.5 },
    },
    {
      type: "Image",
      props: {
        var: "proImg1", skin: "gameiii/game_avatar_blood_bar_2_lv.png",
        x: 92, y: 47.5, width: 63, height: 63, anchorX: 0.5, anchorY: 0.5,
      },
      child: [
        {
          type: "Sprite",
          props: {
            var: "maskSp1", renderType: "mask",
            x: 31.5, y: 31.56, width: 64, height: 64, pivotX: 31.5, pivotY: 31.5, rotation: -180,
          },
        },
      ],
    },
    {
      type: "Image",
      props: {
        var: "stateIconMask1", skin: "gameiii/game_jineng_zhe.png",
        x: 92, y: 47.5, width: 60, height: 60, anchorX: 0.5, anchorY: 0.5,
      },
    },
    {
      type: "Image",
      props: { var: "stateIcon1", x: 92, y: 47.5, width: 43, height: 43, anchorX: 0.5, anchorY: 0.5 },
    },
    {
      type: "Label",
      props: {
        var: "lab_playerName1",
        x: 90.5, y: 96, width: 77, height: 12, anchorX: 0.5, anchorY: 0.5,
        fontSize: 10, color: "#e1d5ff", align: "center", valign: "middle",
      },
    },
    {
      type: "Image",
      props: { var: "icon2", x: 159, y: 47.5, width: 60, height: 60, anchorX: 0.5, anchorY: 0.5 },
    },
    {
      type: "Image",
      props: {
        var: "proImg2", skin: "gameiii/game_avatar_blood_bar_2_lv.png",
        x: 159, y: 47.5, width: 63, height: 63, anchorX: 0.5, anchorY: 0.5,
      },
      child: [
        {
          type: "Sprite",
          props: {
            var: "maskSp2", renderType: "mask",
            x: 31.5, y: 31.56, width: 64, height: 64, pivotX: 31.5, pivotY: 31.5, rotation: -180,
          },
        },
      ],
    },
    {
      type: "Image",
      props: {
        var: "stateIconMask2", skin: "gameiii/game_jineng_zhe.png",
        x: 159, y: 47.5, width: 60, height: 60, anchorX: 0.5, anchorY: 0.5,
      },
    },
    {
      type: "Image",
      props: { var: "stateIcon2", x: 159, y: 47.5, width: 43, height: 43, anchorX: 0.5, anchorY: 0.5 },
    },
    {
      type: "Label",
      props: {
        var: "lab_playerName2",
        x: 164.5, y: 96, width: 77, height: 12, anchorX: 0.5, anchorY: 0.5,
        fontSize: 10, color: "#ffffff", align: "center", valign: "middle",
      },
    },
    {
      type: "Image",
      props: { var: "icon3", x: 228, y: 47.5, width: 60, height: 60, anchorX: 0.5, anchorY: 0.5 },
    },
    {
      type: "Image",
      props: {
        var: "proImg3", skin: "gameiii/game_avatar_blood_bar_2_lv.png",
        x: 226, y: 47.5, width: 63, height: 63, anchorX: 0.5, anchorY: 0.5,
      },
      child: [
        {
          type: "Sprite",
          props: {
            var: "maskSp3", renderType: "mask",
            x: 31.5, y: 31.56, width: 64, height: 64, pivotX: 31.5, pivotY: 31.5, rotation: -180,
          },
        },
      ],
    },
    {
      type: "Image",
      props: {
        var: "stateIconMask3", skin: "gameiii/game_jineng_zhe.png",
        x: 226, y: 48.5, width: 60, height: 60, anchorX: 0.5, anchorY: 0.5,
      },
    },
    {
      type: "Image",
      props: { var: "stateIcon3", x: 228, y: 47.5, width: 43, height: 43, anchorX: 0.5, anchorY: 0.5 },
    },
    {
      type: "Label",
      props: {
        var: "lab_playerName3",
        x: 230.5, y: 96, width: 77, height: 12, anchorX: 0.5, anchorY: 0.5,
        fontSize: 10, color: "#ffffff", align: "center", valign: "middle",
      },
    },
    {
      type: "Image",
      props: { var: "icon4", x: 297, y: 47.5, width: 60, height: 60, anchorX: 0.5, anchorY: 0.5 },
    },
    {
      type: "Image",
      props: {
        var: "proImg4", skin: "gameiii/game_avatar_blood_bar_2_lv.png",
        x: 295, y: 47.5, width: 63, height: 63, anchorX: 0.5, anchorY: 0.5,
      },
      child: [
        {
          type: "Sprite",
          props: {
            var: "maskSp4", renderType: "mask",
            x: 31.5, y: 31.56, width: 64, height: 64, pivotX: 31.5, pivotY: 31.5, rotation: -180,
          },
        },
      ],
    },
    {
      type: "Image",
      props: {
        var: "stateIconMask4", skin: "gameiii/game_jineng_zhe.png",
        x: 295, y: 47.5, width: 60, height: 60, anchorX: 0.5, anchorY: 0.5,
      },
    },
    {
      type: "Image",
      props: { var: "stateIcon4", x: 295, y: 47.5, width: 43, height: 43, anchorX: 0.5, anchorY: 0.5 },
    },
    {
      type: "Label",
      props: {
        var: "lab_playerName4",
        x: 299.5, y: 96, width: 77, height: 12, anchorX: 0.5, anchorY: 0.5,
        fontSize: 10, color: "#ffffff", align: "center", valign: "middle",
      },
    },
  ],
});
export type CircleHeadIconContainerCatcherUI = InstanceType<typeof CircleHeadIconContainerCatcherUI>;
