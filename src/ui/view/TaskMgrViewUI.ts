/*
 * Lays out the task screen: a background, one task list, the currency bar, a row of three tabs at
 * the bottom and an exit button. The list and the currency bar are nodes with scripts of their
 * own, so this tree only places them. The daily tab starts with a picture ending in 1 and the
 * other two with pictures ending in 2, which matches dailyTaskPanel being the list in view.
 * PLACE_GROUND fills the view behind the background picture.
 */
import { UIBaseView } from "../../core/UIBaseView.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";
import { PLACE_GROUND } from "../parts/placeGround.ts";

/** Today's tasks. */
export const TaskMgrViewUI = defineLayout("ui.view.TaskMgrViewUI", UIBaseView, {
  type: "UIBaseView",
  compId: 2,
  props: { runtime: "script/TaskMgrView", width: 1334, height: 750, bgColor: PLACE_GROUND },
  child: [
    {
      type: "Box",
      props: { var: "contentBox", height: 750, left: 0, right: 0, centerY: 0 },
      child: [
        {
          type: "Image",
          props: { var: "bg", skin: "commercializeIV/task_bg.jpg", width: 1800, height: 750, centerX: 0, centerY: 0 },
        },
        {
          type: "Box",
          props: { left: 0, right: 0, top: 0, bottom: 0 },
          child: [
            {
              type: "TaskList",
              props: { var: "dailyTaskPanel", runtime: "script/item/TaskList", centerX: 0, centerY: 0 },
            },
          ],
        },
        { type: "CurrencyItem", props: { runtime: "script/item/CurrencyItem", top: 0, centerX: 0 } },
        {
          type: "Box",
          props: { width: 729, height: 71, bottom: 5, centerX: 201 },
          child: [
            {
              type: "Box",
              props: { var: "dailyTabBox", x: 178, y: 8, width: 209, height: 59 },
              child: [
                {
                  type: "Image",
                  props: {
                    var: "dailyTabImage", skin: "commercializeIV/task_tab_daily_1.png",
                    width: 156, top: 0, centerX: 3,
                  },
                },
                {
                  type: "Image",
                  props: { name: "redDot", skin: "commercializeiii/sign_in_red.png", x: 169, visible: false },
                },
              ],
            },
            {
              type: "Box",
              props: { var: "bountyTabBox", x: 363, y: 7.5, width: 202, height: 59 },
              child: [
                {
                  type: "Image",
                  props: { var: "bountyTabImage", skin: "commercializeIV/task_tab_bounty_2.png", top: 0, centerX: 0 },
                },
                {
                  type: "Image",
                  props: { name: "redDot", skin: "commercializeiii/sign_in_red.png", x: 162, visible: false },
                },
              ],
            },
            {
              type: "Box",
              props: { var: "achievementTabBox", x: 538, y: 8, width: 209, height: 63 },
              child: [
                {
                  type: "Image",
                  props: {
                    var: "btn_achievementTask", skin: "commercializeIV/task_tab_achieve_2.png",
                    top: 0, centerX: 0,
                  },
                },
                {
                  type: "Image",
                  props: { name: "redDot", skin: "commercializeiii/sign_in_red.png", x: 166, visible: false },
                },
              ],
            },
          ],
        },
        { type: "Image", props: { var: "exitBtn", skin: "commercializeIV/task_head.png", x: 2, y: 25 } },
      ],
    },
  ],
});
/**
 * Instance type that follows the class above. The three red dots share the name redDot and have no
 * var, so each must be looked up inside its own tab box; a search from the root could not tell
 * them apart. The tab boxes overlap on purpose of their numbers: daily ends at 178 + 209 = 387
 * while bounty starts at 363, and bounty ends at 565 while achievement starts at 538. In those
 * strips of 24 and 27 the later tab lies on top.
 */
export type TaskMgrViewUI = InstanceType<typeof TaskMgrViewUI>;
