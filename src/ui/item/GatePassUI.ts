import { UIBaseView } from "../../core/UIBaseView.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import { counter } from "../parts/counter.ts";

/** Number of the player's gate passes. */
export const GatePassUI = defineLayout("ui.item.GatePassUI", UIBaseView, {
  type: "View",
  compId: 2,
  props: { runtime: "script/item/GatePass", width: 180, height: 50 },
  child: counter("gold_txt", {
    skin: "commercializeiii/boss_pass_check_2.png",
    x: -24, y: -3, width: 271, height: 272, scaleX: 0.3, scaleY: 0.2,
  }),
});
export type GatePassUI = InstanceType<typeof GatePassUI>;
