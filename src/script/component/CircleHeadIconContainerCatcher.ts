import { CircleHeadIconContainerCatcherUI } from "../../ui/item/CircleHeadIconContainerCatcherUI.ts";
import { headRings } from "../hud/heads/headRings.ts";

/** Head icons of all hiders, shown to the hunter. */
export class CircleHeadIconContainerCatcher extends headRings(CircleHeadIconContainerCatcherUI) {}

declare module "../../engine/stage/LayoutRecord.ts" {
  interface RuntimeClasses {
    "script/component/CircleHeadIconContainerCatcher": CircleHeadIconContainerCatcher;
  }
}
