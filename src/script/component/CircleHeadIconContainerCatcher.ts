import { CircleHeadIconContainerCatcherUI } from "../../ui/item/CircleHeadIconContainerCatcherUI.ts";
import { headRings } from "../hud/heads/headRings.ts";

/** The hiders, as the catcher sees them. */
export class CircleHeadIconContainerCatcher extends headRings(CircleHeadIconContainerCatcherUI) {}

declare module "../../engine/stage/LayoutRecord.ts" {
  interface RuntimeClasses {
    "script/component/CircleHeadIconContainerCatcher": CircleHeadIconContainerCatcher;
  }
}
