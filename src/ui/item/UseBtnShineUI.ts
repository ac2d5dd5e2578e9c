/*
 * Combines the shared shining button with its own picture and a pop-in animation. `BUTTON_ID`
 * comes from the same module as `shineButton`, so the animation's target and the button's `compId`
 * stay in step.
 */
import { View } from "../../engine/stage/View.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import { popIn } from "../parts/popIn.ts";
import { BUTTON_ID, shineButton } from "../parts/shineButton.ts";

/** Button to rescue a fallen friend. */
export const UseBtnShineUI = defineLayout("ui.item.UseBtnShineUI", View, {
  type: "View",
  compId: 2,
  props: { runtime: "script/component/TreatBtn", width: 128, height: 128, anchorX: 0.5, anchorY: 0.5 },
  child: shineButton({ type: "Image", props: { skin: "gameiii/game_treat.png", width: 128, height: 128 } }),
  animations: [popIn(BUTTON_ID)],
});
/**
 * Instance type of the button.
 */
export type UseBtnShineUI = InstanceType<typeof UseBtnShineUI>;
