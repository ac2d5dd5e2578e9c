import type { Vector3 } from "../../engine/space/Vector3.ts";
import { stage } from "../../engine/stage/stage.ts";
import { eyesOf, seesPlace } from "../../systems/hasFreeView.ts";
import type { Match } from "../../world/Match.ts";
import type { LeadingVein } from "../../world/veins/LeadingVein.ts";
import { sideOf } from "./sideOf.ts";

/** Radians from the picture's edge from which on something is plainly in it, and how many points of light are enough to be seen there. */
const EDGE = 0.1;
const SEEN = 3;

/** On which side of the picture the player finds the light that leads him; undefined while he sees it. */
export function sideOfLight({ roleEntity, mapMgr: { camera, cameraScript } }: Match, { shown, ahead }: LeadingVein): string | undefined {
  const eye = camera.transform.position;
  const view = cameraScript.viewWay;
  const picture = Math.atan(Math.tan((camera.fieldOfView * Math.PI) / 360) * (stage.width / stage.height)) - EDGE;
  // Benches hide it from him, and not from the picture.
  const eyes = eyesOf(roleEntity);
  const feet = roleEntity.transform.position;
  // Light that runs from his feet towards the camera is below the picture.
  const own = feet.clone().sub(eye).dot(view);
  const isInPicture = (point: Vector3) => {
    const way = point.clone().sub(eye).setY(0);
    return way.dot(view) > own && way.angleTo(view) < picture && (seesPlace(eyes, point) || seesPlace(eye, point));
  };
  if (!shown || isInPicture(shown) || ahead.filter(isInPicture).length >= SEEN) return undefined;
  return sideOf(shown.clone().sub(feet).setY(0), view);
}
