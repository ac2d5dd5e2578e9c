import { View } from "../../engine/stage/View.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import { popIn } from "../parts/popIn.ts";
import { BUTTON_ID, shineButton } from "../parts/shineButton.ts";

/** Button to leave the hide point. */
export const ExHideBtnUI = defineLayout("ui.item.ExHideBtnUI", View, {
  type: "View",
  compId: 2,
  props: { runtime: "script/component/ExHideBtn", width: 128, height: 128 },
  child: shineButton({ type: "Image", props: { skin: "gameiii/game_hide_leave.png", width: 128, height: 130 } }),
  animations: [popIn(BUTTON_ID)],
});
export type ExHideBtnUI = InstanceType<typeof ExHideBtnUI>;
