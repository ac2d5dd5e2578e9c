import { UIBaseView } from "../../core/UIBaseView.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import { counter } from "../parts/counter.ts";

/** The player's gold. */
export const GoldBoxUI = defineLayout("ui.item.GoldBoxUI", UIBaseView, {
  type: "View",
  compId: 2,
  props: { runtime: "script/item/GoldBox", width: 180, height: 50 },
  child: counter("gold_txt", {
    skin: "commercializeiii/home_money_1_1.png",
    x: -7, y: -1, width: 30, height: 30, scaleX: 1.6, scaleY: 1.6,
  }),
});
export type GoldBoxUI = InstanceType<typeof GoldBoxUI>;
