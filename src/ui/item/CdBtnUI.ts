import { View } from "../../engine/stage/View.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import { coolDown } from "../parts/coolDown.ts";
import { popIn } from "../parts/popIn.ts";
import { BUTTON_ID, shineButton } from "../parts/shineButton.ts";

/** Button to call the catcher's creature. */
export const CdBtnUI = defineLayout("ui.item.CdBtnUI", View, {
  type: "View",
  compId: 2,
  props: { runtime: "script/component/CdBtn", width: 128, height: 128 },
  child: shineButton(
    { type: "Image", props: { skin: "gameiii/game_call.png", width: 128, height: 138 } },
    ...coolDown({
      cover: { width: 86, height: 86, centerX: 0, centerY: 0, scaleX: 1.3, scaleY: 1.3 },
      pie: { size: 86, middle: 43 },
      label: { x: 27, y: 52, width: 75, height: 22 },
    }),
  ),
  animations: [popIn(BUTTON_ID)],
});
export type CdBtnUI = InstanceType<typeof CdBtnUI>;
