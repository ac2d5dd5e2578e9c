import type { GameEntity } from "../../framework/entity/GameEntity.ts";

/** Cosine of the angle from the middle of the picture within which one sees somebody. */
const IN_SIGHT = 0.6;

/** Whether the view is turned to somebody. */
export function isInPicture({ match, transform }: GameEntity): boolean {
  const { camera, cameraScript } = match.mapMgr;
  return transform.position.sub(camera.transform.position).setY(0).normalize().dot(cameraScript.viewWay) > IN_SIGHT;
}
