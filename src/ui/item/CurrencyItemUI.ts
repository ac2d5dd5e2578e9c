import { UIBaseView } from "../../core/UIBaseView.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";

/** The bar with the player's three currencies, at the top of the lobby's screens. */
export const CurrencyItemUI = defineLayout("ui.item.CurrencyItemUI", UIBaseView, {
  type: "UIBaseView",
  compId: 2,
  props: { runtime: "script/item/CurrencyItem", width: 1334, height: 105 },
  child: [
    {
      type: "Box",
      props: { height: 105, left: 0, right: 0 },
      child: [
        { type: "GoldBox", props: { var: "goldBox", runtime: "script/item/GoldBox", x: 676, y: 28 } },
        {
          type: "DiamondBox",
          props: { var: "diamondBox", runtime: "script/item/DiamondBox", x: 878, y: 28 },
        },
        { type: "GatePass", props: { var: "passBox", runtime: "script/item/GatePass", x: 1100, y: 28 } },
      ],
    },
  ],
});
export type CurrencyItemUI = InstanceType<typeof CurrencyItemUI>;
