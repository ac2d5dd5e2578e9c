import { UIBaseView } from "../../core/UIBaseView.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import { counter } from "../parts/counter.ts";

/** Number of the player's soul crystals. */
export const DiamondBoxUI = defineLayout("ui.item.DiamondBoxUI", UIBaseView, {
  type: "View",
  compId: 2,
  props: { runtime: "script/item/DiamondBox", width: 180, height: 50 },
  child: counter("diamond_txt", {
    skin: "commercializeiii/home_money_2_1.png",
    x: -7, width: 30, height: 30, scaleX: 1.6, scaleY: 1.6,
  }),
});
export type DiamondBoxUI = InstanceType<typeof DiamondBoxUI>;
