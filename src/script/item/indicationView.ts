import type { Vector3 } from "../../engine/space/Vector3.ts";
import type { Node2D } from "../../engine/stage/Node2D.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { CollisionGroups } from "../../framework/rays/CollisionGroups.ts";
import { RayCastQueue } from "../../framework/rays/RayCastQueue.ts";
import { indicationViewUI } from "../../ui/item/indicationViewUI.ts";
import { edgeMarks } from "../hud/marks/edgeMarks.ts";
import type { PlaceOfMark } from "../hud/marks/placeOfMark.ts";

/** Arrows towards characters who are out of sight: those whom a hunter hears, and who has just struck a hider. */
export class indicationView extends edgeMarks(indicationViewUI) {
  protected override showTarget(
    box: Node2D,
    target: GameEntity,
    { x, y, isInPicture }: PlaceOfMark,
    at: Vector3,
  ): void {
    box.visible = !target.stateSystem.isFall && (!isInPicture || this.isBehindWall(target, at));
    const arrow = box.children[0];
    const { width, height } = this.parent!;
    // The arrow picture points to the right.
    arrow.rotation = isInPicture ? 90 : (Math.atan2(y - height / 2, x - width / 2) * 180) / Math.PI;
  }

  private isBehindWall({ match }: GameEntity, at: Vector3): boolean {
    const from = match.mapMgr.camera.transform.position;
    return RayCastQueue.instance.rayCastFromTo(from, at, CollisionGroups.AllWall, CollisionGroups.Obstacle).succeeded;
  }
}

declare module "../../engine/stage/LayoutRecord.ts" {
  interface RuntimeClasses {
    "script/item/indicationView": indicationView;
  }
}
