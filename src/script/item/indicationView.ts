import type { Vector3 } from "../../engine/space/Vector3.ts";
import type { Node2D } from "../../engine/stage/Node2D.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { CollisionGroups } from "../../framework/rays/CollisionGroups.ts";
import { RayCastQueue } from "../../framework/rays/RayCastQueue.ts";
import { indicationViewUI } from "../../ui/item/indicationViewUI.ts";
import { edgeMarks } from "../hud/edgeMarks.ts";
import type { PlaceOfMark } from "../hud/placeOfMark.ts";

/** Metres: over the head, so that the mark doesn't cover whom it shows, and from there down to the chest. */
const OVERHEAD = 2.4;
const CHEST = -1.4;

/** Shows where somebody is heard who is out of sight. */
export class indicationView extends edgeMarks(indicationViewUI, OVERHEAD) {
  protected override showTarget(box: Node2D, target: GameEntity, { x, y, inFront }: PlaceOfMark, at: Vector3): void {
    box.visible = !target.stateSystem.isFall && (!inFront || this.isBehindWall(target, at));
    const arrow = box.children[0];
    const { width, height } = this.parent!;
    // The picture points to the right.
    arrow.rotation = inFront ? 90 : (Math.atan2(y - height / 2, x - width / 2) * 180) / Math.PI;
  }

  private isBehindWall({ match }: GameEntity, at: Vector3): boolean {
    const from = match.mapMgr.camera.transform.position;
    return RayCastQueue.instance.rayCastFromTo(from, at.clone().setY(at.y + CHEST), CollisionGroups.AllWall, CollisionGroups.Obstacle).succeeded;
  }
}

declare module "../../engine/stage/LayoutRecord.ts" {
  interface RuntimeClasses {
    "script/item/indicationView": indicationView;
  }
}
