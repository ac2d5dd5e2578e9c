import type { Node2D } from "../../engine/stage/Node2D.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { indicationViewUI } from "../../ui/item/indicationViewUI.ts";
import { seesFoe } from "../../world/camera/seesFoe.ts";
import { edgeMarks } from "../hud/marks/edgeMarks.ts";
import type { PlaceOfMark } from "../hud/marks/placeOfMark.ts";

/** Arrows towards characters who are out of sight: those whom a hunter hears, and who has just struck a hider. */
export class indicationView extends edgeMarks(indicationViewUI) {
  protected override showTarget(
    box: Node2D,
    target: GameEntity,
    { x, y, isInPicture }: PlaceOfMark,
    observer: GameEntity,
  ): void {
    const isSeen = isInPicture && seesFoe(observer, target);
    box.visible = !target.stateSystem.isFall && !isSeen;
    const arrow = box.children[0];
    const { width, height } = this.parent!;
    // The arrow picture points to the right.
    arrow.rotation = isInPicture ? 90 : (Math.atan2(y - height / 2, x - width / 2) * 180) / Math.PI;
  }
}

declare module "../../engine/stage/LayoutRecord.ts" {
  interface RuntimeClasses {
    "script/item/indicationView": indicationView;
  }
}
