import { UIBaseView } from "../../core/UIBaseView.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import { wholeStage } from "../parts/wholeStage.ts";

/** Invitation to follow the game's official account. */
export const OfficialAccountsViewUI = defineLayout("ui.item.OfficialAccountsViewUI", UIBaseView, {
  type: "UIBaseView",
  compId: 2,
  props: { runtime: "script/item/OfficialAccountsView", width: 1334, height: 750 },
  child: [
    {
      type: "Box",
      props: {
        var: "box_mask",
        ...wholeStage,
        bgColor: "#0d0c0c", alpha: 0.45,
      },
    },
    {
      type: "Box",
      props: { var: "contentView", width: 1334, height: 750, centerX: 0, centerY: 0 },
      child: [
        {
          type: "Image",
          props: { skin: "commercializeIV/official_accounts.png", centerX: 0, centerY: 0 },
          child: [
            {
              type: "Image",
              props: { var: "btn_close", skin: "loading/notice_close.png", right: 8, top: -20 },
            },
          ],
        },
        {
          type: "Image",
          props: {
            var: "btn_follow", skin: "commercializeIV/official_accounts_button.png",
            centerX: 0, centerY: 151,
          },
        },
      ],
    },
  ],
});
export type OfficialAccountsViewUI = InstanceType<typeof OfficialAccountsViewUI>;
