import { CircleHeadIconContainerUI } from "../../ui/item/CircleHeadIconContainerUI.ts";
import { headRings } from "../hud/heads/headRings.ts";

const own = { pie: { x: 38, y: 36, radius: 45 }, full: "gameiii/game_avatar_blood_bar_lv.png" };

/** Head icons of all hiders, shown to a hider. The player's own icon is larger. */
export class CircleHeadIconContainer extends headRings(CircleHeadIconContainerUI, own) {}

declare module "../../engine/stage/LayoutRecord.ts" {
  interface RuntimeClasses {
    "script/component/CircleHeadIconContainer": CircleHeadIconContainer;
  }
}
