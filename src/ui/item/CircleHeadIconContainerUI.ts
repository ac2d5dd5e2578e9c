import { View } from "../../engine/stage/View.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";

/** The player and the other hiders, with their health as rings. */
export const CircleHeadIconContainerUI = defineLayout("ui.item.CircleHeadIconContainerUI", View, {
  type: "View",
  compId: 2,
  props: { runtime: "script/component/CircleHeadIconContainer", width: 296, height: 100 },
  child: [
    {
      type: "Image",
      props: {
        var: "headbg1", sizeGrid: "20,40,20,40",
        x: -383, width: 474, height: 80, top: 0, scaleX: 1.5, scaleY: 1.5,
      },
    },
    {
      type: "Image",
      props: {
        name: "plate", skin: "game/game_avatar_base_plate_1.png",
        x: 36, y: 54, width: 71, height: 72, anchorX: 0.5, anchorY: 0.5,
      },
    },
    {
      type: "Image",
      props: {
        name: "plate", skin: "game/game_avatar_base_plate_2.png",
        x: 111, y: 55, width: 62, height: 62, anchorX: 0.5, anchorY: 0.5,
      },
    },
    {
      type: "Image",
      props: {
        name: "plate", skin: "game/game_avatar_base_plate_2.png",
        x: 178, y: 53, width: 62, height: 62, anchorX: 0.5, anchorY: 0.5,
      },
    },
    {
      type: "Image",
      props: {
        name: "plate", skin: "game/game_avatar_base_plate_2.png",
        x: 247, y: 54, width: 62, height: 62, anchorX: 0.5, anchorY: 0.5,
      },
    },
    {
      type: "Image",
      props: { var: "icon1", x: 36, y: 53, width: 64, height: 64, anchorX: 0.5, anchorY: 0.5 },
    },
    {
      type: "Image",
      props: {
        var: "proImg1", skin: "gameiii/game_avatar_blood_bar_lv.png",
        x: 36, y: 52, width: 77, height: 72, anchorX: 0.5, anchorY: 0.5,
      },
      child: [
        {
          type: "Sprite",
          props: {
            var: "maskSp1", renderType: "mask",
            x: 38.5, y: 36, width: 77, height: 72, pivotX: 38.5, pivotY: 36, rotation: -180,
          },
        },
      ],
    },
    {
      type: "Image",
      props: {
        var: "stateIconMask1", skin: "gameiii/game_jineng_zhe.png",
        x: 36, y: 53, width: 63, height: 63, anchorX: 0.5, anchorY: 0.5,
      },
    },
    {
      type: "Image",
      props: { var: "stateIcon1", x: 36, y: 52, width: 62, height: 62, anchorX: 0.5, anchorY: 0.5 },
    },
    {
      type: "Box",
      props: { var: "box_haveJ1", x: 36, y: 104, width: 54, height: 14, anchorX: 0.5, anchorY: 0.5 },
      child: [
        {
          type: "Image",
          props: {
            width: 16, height: 16, centerX: 0, centerY: 0, anchorX: 0.5, anchorY: 0.5,
            visible: false,
          },
        },
        {
          type: "Image",
          props: {
            width: 16, height: 16, centerX: 0, centerY: 0, anchorX: 0.5, anchorY: 0.5,
            visible: false,
          },
        },
        {
          type: "Image",
          props: {
            width: 16, height: 16, centerX: 0, centerY: 0, anchorX: 0.5, anchorY: 0.5,
            visible: false,
          },
        },
        {
          type: "Image",
          props: {
            width: 16, height: 16, centerX: 0, centerY: 0, anchorX: 0.5, anchorY: 0.5,
            visible: false,
          },
        },
      ],
    },
    {
      type: "Label",
      props: {
        var: "lab_playerName1",
        x: 35, y: 96, width: 77, height: 12, anchorX: 0.5, anchorY: 0.5,
        fontSize: 10, color: "#ffffff", align: "center", valign: "middle",
      },
    },
    {
      type: "Image",
      props: { var: "icon2", x: 109, y: 52, width: 60, height: 60, anchorX: 0.5, anchorY: 0.5 },
    },
    {
      type: "Image",
      props: {
        var: "proImg2", skin: "gameiii/game_head_floor_2.png",
        x: 109, y: 52, width: 63, height: 63, anchorX: 0.5, anchorY: 0.5,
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
        x: 109, y: 52, width: 60, height: 60, anchorX: 0.5, anchorY: 0.5,
      },
    },
    {
      type: "Image",
      props: { var: "stateIcon2", x: 109, y: 52, width: 43, height: 43, anchorX: 0.5, anchorY: 0.5 },
    },
    {
      type: "Box",
      props: { var: "box_haveJ2", x: 109, y: 105, width: 54, height: 14, anchorX: 0.5, anchorY: 0.5 },
      child: [
        {
          type: "Image",
          props: {
            width: 16, height: 16, centerX: 0, centerY: 0, anchorX: 0.5, anchorY: 0.5,
            visible: false,
          },
        },
        {
          type: "Image",
          props: {
            width: 16, height: 16, centerX: 0, centerY: 0, anchorX: 0.5, anchorY: 0.5,
            visible: false,
          },
        },
        {
          type: "Image",
          props: {
            width: 16, height: 16, centerX: 0, centerY: 0, anchorX: 0.5, anchorY: 0.5,
            visible: false,
          },
        },
        {
          type: "Image",
          props: {
            width: 16, height: 16, centerX: 0, centerY: 0, anchorX: 0.5, anchorY: 0.5,
            visible: false,
          },
        },
      ],
    },
    {
      type: "Label",
      props: {
        var: "lab_playerName2",
        x: 109, y: 96, width: 77, height: 12, anchorX: 0.5, anchorY: 0.5,
        fontSize: 10, color: "#e1d5ff", align: "center", valign: "middle",
      },
    },
    {
      type: "Image",
      props: { var: "icon3", x: 178, y: 52, width: 60, height: 60, anchorX: 0.5, anchorY: 0.5 },
    },
    {
      type: "Image",
      props: {
        var: "proImg3", skin: "gameiii/game_head_floor_2.png",
        x: 176, y: 52, width: 63, height: 63, anchorX: 0.5, anchorY: 0.5,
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
        x: 176, y: 53, width: 60, height: 60, anchorX: 0.5, anchorY: 0.5,
      },
    },
    {
      type: "Image",
      props: { var: "stateIcon3", x: 178, y: 52, width: 43, height: 43, anchorX: 0.5, anchorY: 0.5 },
    },
    {
      type: "Box",
      props: { var: "box_haveJ3", x: 176, y: 105, width: 54, height: 14, anchorX: 0.5, anchorY: 0.5 },
      child: [
        {
          type: "Image",
          props: {
            width: 16, height: 16, centerX: 0, centerY: 0, anchorX: 0.5, anchorY: 0.5,
            visible: false,
          },
        },
        {
          type: "Image",
          props: {
            width: 16, height: 16, centerX: 0, centerY: 0, anchorX: 0.5, anchorY: 0.5,
            visible: false,
          },
        },
        {
          type: "Image",
          props: {
            width: 16, height: 16, centerX: 0, centerY: 0, anchorX: 0.5, anchorY: 0.5,
            visible: false,
          },
        },
        {
          type: "Image",
          props: {
            width: 16, height: 16, centerX: 0, centerY: 0, anchorX: 0.5, anchorY: 0.5,
            visible: false,
          },
        },
      ],
    },
    {
      type: "Label",
      props: {
        var: "lab_playerName3",
        x: 175, y: 96, width: 77, height: 12, anchorX: 0.5, anchorY: 0.5,
        fontSize: 10, color: "#e1d5ff", align: "center", valign: "middle",
      },
    },
    {
      type: "Image",
      props: { var: "icon4", x: 247, y: 52, width: 60, height: 60, anchorX: 0.5, anchorY: 0.5 },
    },
    {
      type: "Image",
      props: {
        var: "proImg4", skin: "gameiii/game_avatar_blood_bar_2_lv.png",
        x: 245, y: 52, width: 63, height: 63, anchorX: 0.5, anchorY: 0.5,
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
        x: 245, y: 52, width: 60, height: 60, anchorX: 0.5, anchorY: 0.5,
      },
    },
    {
      type: "Image",
      props: { var: "stateIcon4", x: 245, y: 52, width: 43, height: 43, anchorX: 0.5, anchorY: 0.5 },
    },
    {
      type: "Box",
      props: { var: "box_haveJ4", x: 243, y: 105, width: 54, height: 14, anchorX: 0.5, anchorY: 0.5 },
      child: [
        {
          type: "Image",
          props: {
            width: 16, height: 16, centerX: 0, centerY: 0, anchorX: 0.5, anchorY: 0.5,
            visible: false,
          },
        },
        {
          type: "Image",
          props: {
            width: 16, height: 16, centerX: 0, centerY: 0, anchorX: 0.5, anchorY: 0.5,
            visible: false,
          },
        },
        {
          type: "Image",
          props: {
            width: 16, height: 16, centerX: 0, centerY: 0, anchorX: 0.5, anchorY: 0.5,
            visible: false,
          },
        },
        {
          type: "Image",
          props: {
            width: 16, height: 16, centerX: 0, centerY: 0, anchorX: 0.5, anchorY: 0.5,
            visible: false,
          },
        },
      ],
    },
    {
      type: "Label",
      props: {
        var: "lab_playerName4",
        x: 244, y: 96, width: 77, height: 12, anchorX: 0.5, anchorY: 0.5,
        fontSize: 10, color: "#ffffff", align: "center", valign: "middle",
      },
    },
  ],
});
export type CircleHeadIconContainerUI = InstanceType<typeof CircleHeadIconContainerUI>;
