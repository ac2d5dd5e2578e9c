import type { Node2D } from "../../engine/stage/Node2D.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { indicationViewUI } from "../../ui/item/indicationViewUI.ts";
import { edgeMarks } from "../hud/edgeMarks.ts";
import { isBehindWall } from "../hud/isBehindWall.ts";
import type { PlaceOfMark } from "../hud/placeOfMark.ts";

/** Metres: over the head, so that the mark doesn't cover whom it shows. */
const OVERHEAD = 2.4;

/** Shows where somebody is heard who is out of sight. */
export class indicationView extends edgeMarks(indicationViewUI, OVERHEAD) {
  protected override showTarget(box: Node2D, target: GameEntity, { x, y, inFront, isInPicture }: PlaceOfMark, observer: GameEntity): void {
    box.visible = !target.stateSystem.isFall && (!isInPicture || isBehindWall(observer, target));
    const arrow = box.children[0];
    const { width, height } = this.parent!;
    // The picture points to the right.
    arrow.rotation = inFront ? 90 : (Math.atan2(y - height / 2, x - width / 2) * 180) / Math.PI;
  }
}

declare module "../../engine/stage/LayoutRecord.ts" {
  interface RuntimeClasses {
    "script/item/indicationView": indicationView;
  }
}
