import { View } from "../../engine/stage/View.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";

/** First half of the page cut: a black band covers the stage, two bats ahead of it. */
export const CutToA_aniUI = defineLayout("ui.ani.CutToA_aniUI", View, {
  type: "View",
  compId: 2,
  child: [
    {
      type: "Box",
      child: [
        {
          type: "Image",
          compId: 3,
          props: {
            skin: "game/black.png",
            x: -50, y: -100, anchorY: 0.5, scaleX: 0, scaleY: 15, rotation: 37,
          },
        },
        {
          type: "Image",
          compId: 4,
          props: {
            name: "bc1", skin: "game/bat.png",
            x: -95, y: -140, anchorX: 0.5, anchorY: 0.5, rotation: 127,
          },
        },
        {
          type: "Image",
          compId: 5,
          props: {
            skin: "game/bat.png",
            x: -361, y: 294, anchorX: 0.5, anchorY: 0.5, scaleY: -1, rotation: 127,
          },
        },
      ],
    },
  ],
  animations: [
    {
      name: "ani1",
      frameRate: 30,
      action: 1,
      nodes: [
        { target: 3, keyframes: { scaleX: [[0, 0, "linearNone"], [15, 15]] } },
        {
          target: 4,
          keyframes: {
            x: [
              [0, -138], [1, -16], [2, 33], [3, 348], [4, 430], [5, 525], [6, 679], [7, 815], [8, 962],
              [9, 1131], [10, 1296], [11, 1435], [12, 1537], [13, 1671], [14, 1811], [15, 1922],
            ],
            y: [
              [0, -53], [1, 0], [2, 185], [3, 0], [4, 108], [5, 207], [6, 224], [7, 241], [8, 237], [9, 233],
              [10, 232], [11, 247], [12, 296], [13, 368], [14, 412], [15, 487],
            ],
            rotation: [[0, 127], [1, 127], [2, -54], [3, -54], [4, 127]],
            scaleX: [[0, 1], [2, 1], [3, -1], [4, 1]],
          },
        },
        {
          target: 5,
          keyframes: {
            x: [
              [0, -350], [1, -244], [2, -198], [3, -80], [4, 58], [5, 93], [6, 299], [7, 470], [8, 659],
              [9, 751], [10, 977], [11, 1065], [12, 1136], [13, 1361], [14, 1462], [15, 1576],
            ],
            y: [
              [0, 301], [1, 458], [2, 637], [3, 535], [4, 641], [5, 746], [6, 644], [7, 698], [8, 723.5],
              [9, 698], [10, 723.5], [11, 713], [12, 835], [13, 871], [14, 910], [15, 996],
            ],
            scaleX: [
              [0, 1], [2, 1], [3, -1], [4, 1], [5, 1], [6, -1], [7, 1], [8, -1], [10, -1], [11, 1], [12, -1],
              [13, 1], [14, 1], [15, -1],
            ],
            scaleY: [[0, -1], [4, -1], [5, 1], [6, -1]],
          },
        },
      ],
    },
  ],
});
export type CutToA_aniUI = InstanceType<typeof CutToA_aniUI>;
