import type { LayoutNode } from "../../engine/stage/LayoutRecord.ts";

/** Progress ring of a loading model. The script draws its visible part. */
export const loadingPie = [
  {
    type: "Image",
    props: { skin: "gameiii/game_avatar_blood_bar_2_lv.png", x: 44, y: 19, width: 62, height: 62 },
    child: [
      {
        type: "Sprite",
        props: {
          var: "loadingPieSector", renderType: "mask",
          x: 31, y: 31, width: 64, height: 64, pivotX: 32, pivotY: 32, rotation: 90,
        },
      },
    ],
  },
  {
    type: "Label",
    props: {
      var: "loadingPercent", text: "0%",
      x: 52, y: 42, width: 47, height: 16,
      fontSize: 16, color: "#ffffff", stroke: 2, strokeColor: "#1c252a", align: "center",
    },
  },
  {
    type: "Label",
    props: {
      text: "加载中...",
      x: 47, y: 85, width: 70, height: 21,
      fontSize: 18, color: "#ffffff", stroke: 2, strokeColor: "#1c252a",
    },
  },
] as const satisfies readonly LayoutNode[];
