import { View } from "../../engine/stage/View.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import { popIn } from "../parts/popIn.ts";
import { BUTTON_ID, shineButton } from "../parts/shineButton.ts";

/** Button to pick up a prop. */
export const PickBtnUI = defineLayout("ui.item.PickBtnUI", View, {
  type: "View",
  compId: 2,
  props: { runtime: "script/component/PickBtn", width: 128, height: 128, anchorX: 0.5, anchorY: 0.5 },
  child: shineButton({ type: "Image", props: { skin: "gameiii/game_pickup.png", width: 128, height: 130 } }),
  animations: [popIn(BUTTON_ID)],
});
export type PickBtnUI = InstanceType<typeof PickBtnUI>;
