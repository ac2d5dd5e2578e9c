import type { Node2D } from "../../engine/stage/Node2D.ts";
import type { Picture } from "../../engine/stage/Picture.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { FallBossindicationViewUI } from "../../ui/item/FallBossindicationViewUI.ts";
import { edgeMarks } from "../hud/marks/edgeMarks.ts";

/** Marks fallen hiders for the hunter. */
export class FallBossindicationView extends edgeMarks(FallBossindicationViewUI) {
  protected override showTarget(box: Node2D, { roleData }: GameEntity): void {
    box.getChildByName<Picture>("headicon")!.skin = roleData.headIconUrl;
  }
}

declare module "../../engine/stage/LayoutRecord.ts" {
  interface RuntimeClasses {
    "script/item/FallBossindicationView": FallBossindicationView;
  }
}
