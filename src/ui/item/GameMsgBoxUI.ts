import { UIBaseView } from "../../core/UIBaseView.ts";
import { defineLayout } from "../../engine/stage/defineLayout.ts";

/** Message box of the match. */
export const GameMsgBoxUI = defineLayout("ui.item.GameMsgBoxUI", UIBaseView, {
  type: "View",
  compId: 2,
  props: { runtime: "script/component/GameMsgBox", width: 540, height: 155 },
  child: [
    {
      type: "Image",
      props: {
        var: "bg", skin: "game/game_tips_floor.png", sizeGrid: "8,0,8,0",
        x: -321, width: 734, height: 156, alpha: 0.7,
      },
    },
    { type: "Panel", props: { var: "panel", width: 540, height: 156, left: 0, top: 0, bottom: -1 } },
  ],
});
export type GameMsgBoxUI = InstanceType<typeof GameMsgBoxUI>;
