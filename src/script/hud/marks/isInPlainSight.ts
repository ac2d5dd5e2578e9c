import { Vector4 } from "../../../engine/space/Vector4.ts";
import type { Node2D } from "../../../engine/stage/Node2D.ts";
import { stage } from "../../../engine/stage/stage.ts";
import type { GameEntity } from "../../../framework/entity/GameEntity.ts";
import { GeometryUtils } from "../../../framework/geometry/GeometryUtils.ts";
import { besideControls } from "./besideControls.ts";

/** Metres above somebody's feet: head, chest and knees. */
const BODY = [1.9, 1.2, 0.5];
/** Pixels from the edge within which one sees an arm at the most. */
const EDGE = 80;

const projected = new Vector4();

/** Whether somebody stands in the picture where nothing is pressed or read, and not just at its edge. Walls don't matter. */
export function isInPlainSight(view: Node2D, { match, transform }: GameEntity): boolean {
  const size = view.parent ?? stage;
  const place = transform.position;
  const { y: feet } = place;
  return BODY.some((up) => {
    GeometryUtils.worldToScreen(place.setY(feet + up), match.mapMgr.camera, projected);
    if (projected.w <= 0) return false;
    const at = view.stageToLocal(projected);
    const free = besideControls(at, size);
    return at.x > EDGE && at.x < size.width - EDGE && at.y > 0 && at.y < size.height && free.x === at.x && free.y === at.y;
  });
}
