/*
 * Lays out the level road and the bounty list in the same central area of one box, with the list
 * and its tab starting hidden, so showing one calls for hiding the other. The box stretches with
 * the stage width but stays 750 high, which keeps centred items in the middle and the quit button
 * on the left edge. The 1800 wide background overhangs the 1334 design width by 233 on both sides,
 * so wider screens show no bare strip.
 */
import { UIBaseView } from "../../core/UIBaseView.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import { PLACE_GROUND } from "../parts/placeGround.ts";

/** Road of levels, and on some channels the bounty tasks. */
export const LevelsViewUI = defineLayout("ui.view.LevelsViewUI", UIBaseView, {
  type: "UIBaseView",
  compId: 2,
  props: { runtime: "script/LevelsView", width: 1334, height: 750, bgColor: PLACE_GROUND },
  child: [
    {
      type: "Box",
      props: { var: "contentBox", height: 750, left: 0, right: 0, centerY: 0 },
      child: [
        {
          type: "Image",
          props: { var: "bg", skin: "commercializeIV/task_bg.jpg", width: 1800, height: 750, centerX: 0, centerY: 0 },
        },
        { type: "AchieveLevel", props: { var: "road", runtime: "script/item/LevelPanelItem", centerX: 0, centerY: 64 } },
        {
          type: "MoneyTaskList",
          props: { var: "bounties", runtime: "script/item/MoneyTaskList", centerX: 0, centerY: 20, visible: false },
        },
        { type: "CurrencyItem", props: { runtime: "script/item/CurrencyItem", top: 0, centerX: 0 } },
        {
          type: "Box",
          props: { var: "bountyTab", width: 202, height: 59, bottom: 12, centerX: 0, visible: false },
          child: [{ type: "Image", props: { var: "bountyTabImage", skin: "commercializeIV/task_tab_bounty_2.png", top: 0, centerX: 0 } }],
        },
        { type: "Image", props: { var: "quitBtn", skin: "gameiii/dream_close.png", left: 0, top: 20 } },
      ],
    },
  ],
});
/**
 * Shares its name with the class value, so one import serves both for creating the view and for
 * annotating it.
 */
export type LevelsViewUI = InstanceType<typeof LevelsViewUI>;
