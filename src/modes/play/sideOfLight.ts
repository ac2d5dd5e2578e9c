import type { Vector3 } from "../../engine/space/Vector3.ts";
import { stage } from "../../engine/stage/stage.ts";
import { seesPlace } from "../../systems/hasFreeView.ts";
import type { Match } from "../../world/Match.ts";
import type { LeadingVein } from "../../world/veins/LeadingVein.ts";
import { sideOf } from "./sideOf.ts";

/** Radians from the picture's edge from which on something is plainly in it, and how many points of light are enough to be seen there. */
const EDGE = 0.1;
const SEEN = 3;
/** Its first points lie at the player's feet, and tell nothing. */
const FEET = 3;

/** On which side of the picture the player finds the light that leads him; undefined while he sees it. */
export function sideOfLight({ roleEntity, mapMgr: { camera, cameraScript } }: Match, { shown, ahead }: LeadingVein): string | undefined {
  const eye = camera.transform.position;
  const view = cameraScript.viewWay;
  const picture = Math.atan(Math.tan((camera.fieldOfView * Math.PI) / 360) * (stage.width / stage.height)) - EDGE;
  const feet = roleEntity.transform.position;
  // Light that runs from his feet towards the camera is below the picture.
  const own = feet.clone().sub(eye).dot(view);
  const isInPicture = (point: Vector3) => {
    const way = point.clone().sub(eye).setY(0);
    const metres = way.dot(view);
    // Whatever stands before him thins out; what stands behind a corner that he has passed alone isn't in the picture.
    return metres > own && way.angleTo(view) < picture && seesPlace(eye.clone().lerp(point, Math.max(0, own / metres)), point);
  };
  const further = ahead.slice(Math.min(FEET, ahead.length - SEEN));
  if (!shown || further.filter(isInPicture).length >= Math.min(SEEN, further.length)) return undefined;
  // Its first step may lead ahead, and it round the next corner.
  const side = (point: Vector3) => sideOf(point.clone().sub(feet).setY(0), view);
  return side(shown) ?? side(ahead.at(-1)!);
}
