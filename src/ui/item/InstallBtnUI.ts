import { View } from "../../engine/stage/View.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import "../ani/DcBtn_efUI.ts";

/** Work on a crystal machine. */
export const InstallBtnUI = defineLayout("ui.item.InstallBtnUI", View, {
  type: "View",
  compId: 2,
  props: { runtime: "script/component/InstallBtn", width: 128, height: 128 },
  child: [
    {
      type: "Box",
      compId: 3,
      props: {
        var: "btn",
        x: 64, y: 64, width: 128, height: 128, anchorX: 0.5, anchorY: 0.5,
        visible: false,
      },
      child: [
        { type: "Image", props: { skin: "gameiii/game_cracking.png", width: 128, height: 128 } },
      ],
    },
    {
      type: "DcBtn_ef",
      props: {
        var: "shine_ani", runtime: "ui.ani.DcBtn_efUI",
        x: 64, y: 64, scaleX: 0.4, scaleY: 0.4,
        visible: false,
      },
    },
  ],
  animations: [
    {
      name: "ani1",
      frameRate: 30,
      action: 0,
      nodes: [
        {
          target: 3,
          keyframes: {
            scaleX: [[0, 1], [3, 1.1], [5, 1]],
            scaleY: [[0, 1], [3, 1.1], [5, 1]],
            alpha: [[0, 0], [3, 1]],
          },
        },
      ],
    },
  ],
});
export type InstallBtnUI = InstanceType<typeof InstallBtnUI>;
