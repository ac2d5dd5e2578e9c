import type { LayoutNode } from "../../engine/stage/LayoutRecord.ts";

/** Progress of the crystals that fill the grail. */
export const crystals = [
  {
    type: "Box",
    props: { var: "jewelBox", width: 461, height: 66, top: -8, centerX: 0, scaleX: 0.75, scaleY: 0.75, zOrder: 2, visible: false },
    child: [
      {
        type: "Image",
        props: {
          name: "bg", skin: "gameiii/game_floor_3.png", sizeGrid: "0,60,0,60",
          width: 286, height: 73, top: 0, centerX: 0,
        },
      },
      {
        type: "Image",
        props: {
          skin: "gameiii/impact_floor_2.png", sizeGrid: "4,5,4,5",
          width: 189, height: 10, centerX: 0, centerY: 7,
        },
      },
      {
        type: "Image",
        props: {
          var: "crystalpro", skin: "gameiii/game_crystal_fill.png",
          x: 138, y: 40, width: 0.1, height: 21, pivotY: 11,
        },
      },
      {
        type: "Image",
        props: {
          skin: "commercializeiii/home_money_2_1.png",
          x: 112, y: 21, width: 128, scaleX: 0.3, scaleY: 0.3,
        },
      },
      { type: "Image", props: { name: "grail", skin: "gameiii/game_grail.png", x: 309, y: 21 } },
    ],
  },
  {
    type: "Box",
    props: { var: "crystalSlotBox", y: 80, width: 237, height: 66, right: 558, visible: false },
    child: [
      {
        type: "Image",
        props: {
          name: "bg", skin: "gameiii/game_floor_3.png", sizeGrid: "0,60,0,60",
          x: 27.5, y: -83, width: 181, height: 43,
        },
      },
      {
        type: "Image",
        props: { skin: "gameiii/select_role_prop.png", width: 44, height: 44, centerX: -69, centerY: 1 },
      },
      {
        type: "Image",
        props: { skin: "gameiii/select_role_prop.png", width: 44, height: 44, centerX: -23, centerY: 1 },
      },
      {
        type: "Image",
        props: { skin: "gameiii/select_role_prop.png", width: 44, height: 44, centerX: 23, centerY: 1 },
      },
      {
        type: "Image",
        props: { skin: "gameiii/select_role_prop.png", width: 44, height: 44, centerX: 69, centerY: 1 },
      },
      { type: "Image", props: { name: "5", skin: "game/5.png", centerX: 1, centerY: 89 } },
    ],
  },
] as const satisfies readonly LayoutNode[];
