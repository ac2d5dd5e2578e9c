import { View } from "../../engine/stage/View.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import { BUTTON_ID, shineButton } from "../parts/shineButton.ts";

/** Button to use a crystal machine. */
export const InstallBtnUI = defineLayout("ui.item.InstallBtnUI", View, {
  type: "View",
  compId: 2,
  props: { runtime: "script/component/InstallBtn", width: 128, height: 128, anchorX: 0.5, anchorY: 0.5 },
  child: shineButton({ type: "Image", props: { skin: "gameiii/game_cracking.png", width: 128, height: 128 } }),
  animations: [
    {
      name: "ani1",
      frameRate: 30,
      action: 0,
      nodes: [
        {
          target: BUTTON_ID,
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
