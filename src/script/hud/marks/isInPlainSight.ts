import { Vector4 } from "../../../engine/space/Vector4.ts";
import type { Node2D } from "../../../engine/stage/Node2D.ts";
import { stage } from "../../../engine/stage/stage.ts";
import type { GameEntity } from "../../../framework/entity/GameEntity.ts";
import { GeometryUtils } from "../../../framework/geometry/GeometryUtils.ts";

/** Metres above somebody's feet: head, chest and knees. */
const BODY = [1.9, 1.2, 0.5];
/** Pixels from the edge within which one sees an arm at the most. */
const EDGE = 80;
/** Pixels of the lower corners that stick and buttons cover. */
const STICK = { width: 310, height: 310 };
const BUTTONS = { width: 430, height: 350 };
/** Metres from which somebody is larger than all that. */
const LARGE = 4;

const projected = new Vector4();

/** Whether somebody stands in the picture where nothing is pressed, and not just at its edge. Walls don't matter. */
export function isInPlainSight(view: Node2D, { match, transform }: GameEntity): boolean {
  const { width, height } = view.parent ?? stage;
  const { camera } = match.mapMgr;
  const place = transform.position;
  const { y: feet } = place;
  const isLarge = place.distanceTo(camera.transform.position) < LARGE;
  return BODY.some((up) => {
    GeometryUtils.worldToScreen(place.setY(feet + up), camera, projected);
    if (projected.w <= 0) return false;
    const { x, y } = view.stageToLocal(projected);
    const isInside = x > EDGE && x < width - EDGE && y > 0 && y < height;
    const isCovered = (x < STICK.width && y > height - STICK.height) || (x > width - BUTTONS.width && y > height - BUTTONS.height);
    return isInside && (isLarge || !isCovered);
  });
}
