import { View } from "../../engine/stage/View.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";

/** Second half of the page cut: the black band leaves towards the lower right. */
export const CutToB_aniUI = defineLayout("ui.ani.CutToB_aniUI", View, {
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
            name: "heidi", skin: "game/black.png",
            x: 1674, y: 776, anchorY: 0.5, scaleX: 15, scaleY: 15, rotation: -147,
          },
        },
        {
          type: "Image",
          compId: 4,
          props: { skin: "game/bat.png", x: -138, y: -53, anchorX: 0.5, anchorY: 0.5, rotation: 127 },
        },
        {
          type: "Image",
          compId: 5,
          props: {
            skin: "game/bat.png",
            x: -350, y: 301, anchorX: 0.5, anchorY: 0.5, scaleY: -1, rotation: 127,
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
        { target: 3, keyframes: { scaleX: [[0, 15, "linearNone"], [15, 0]] } },
        {
          target: 4,
          keyframes: {
            x: [
              [0, -138], [1, -16], [2, 101], [3, 362], [4, 452], [5, 523], [6, 679], [7, 803], [8, 1000],
              [9, 1131], [10, 1296], [11, 1435], [12, 1537], [13, 1671], [14, 1811], [15, 1922],
            ],
            y: [
              [0, -53], [1, 0], [2, 160], [3, 12], [4, 54], [5, 181], [6, 224], [7, 243], [8, 251], [9, 233],
              [10, 232], [11, 247], [12, 296], [13, 368], [14, 412], [15, 487],
            ],
            rotation: [[0, 127], [1, 127], [2, -54], [3, -54], [4, 127]],
            scaleX: [[0, 1], [2, 1], [3, -1], [4, 1], [5, -1], [6, 1], [7, -1], [8, 1], [9, -1]],
          },
        },
        {
          target: 5,
          keyframes: {
            x: [
              [0, -350], [1, -244], [2, -198], [3, -62], [4, 58], [5, 93], [6, 299], [7, 470], [8, 663],
              [9, 761], [10, 913], [11, 1065], [12, 1136], [13, 1361], [14, 1462], [15, 1576],
            ],
            y: [
              [0, 301], [1, 458], [2, 637], [3, 497], [4, 641], [5, 746], [6, 644], [7, 698], [8, 766],
              [9, 717.5], [10, 702], [11, 713], [12, 835], [13, 871], [14, 910], [15, 996],
            ],
            scaleX: [
              [0, 1], [2, 1], [3, -1], [4, 1], [5, 1], [6, -1], [7, 1], [8, -1], [9, 1], [10, -1], [11, 1],
              [12, -1], [13, 1], [14, 1], [15, -1],
            ],
            scaleY: [[0, -1], [4, -1], [5, 1], [6, -1], [7, 1], [8, 1]],
          },
        },
      ],
    },
  ],
});
export type CutToB_aniUI = InstanceType<typeof CutToB_aniUI>;
