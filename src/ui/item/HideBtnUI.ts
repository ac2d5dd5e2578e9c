import { View } from "../../engine/stage/View.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import { popIn } from "../parts/popIn.ts";
import { BUTTON_ID, shineButton } from "../parts/shineButton.ts";

/** Button to enter a hide point. */
export const HideBtnUI = defineLayout("ui.item.HideBtnUI", View, {
  type: "View",
  compId: 2,
  props: { runtime: "script/component/HideBtn", width: 128, height: 128, anchorX: 0.5, anchorY: 0.5 },
  child: shineButton({ type: "Image", props: { skin: "gameiii/game_hide_oneself.png", width: 128, height: 130 } }),
  animations: [popIn(BUTTON_ID)],
});
export type HideBtnUI = InstanceType<typeof HideBtnUI>;
