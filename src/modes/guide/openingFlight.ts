import { AppConfig } from "../../core/AppConfig.ts";
import { assign } from "../../engine/base/assign.ts";
import { fixedVector } from "../../engine/space/fixedVector.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { arriveFrom } from "../../world/camera/arriveFrom.ts";
import type { Match } from "../../world/Match.ts";
import type { Course } from "./Course.ts";

/** Time for which the camera looks at the entrance, in ms. */
const LOOKING_TIME = 1000;
/** Duration of the flight in ms. */
const FLIGHT_TIME = 3200;
/** Offset of the flight's curve, which avoids the canopy over the grail. */
const CURVE_OFFSET = fixedVector(5, 12, 12);

/** Shows the title, and flies the camera from the castle's entrance to the player. */
export async function openingFlight(match: Match, course: Course): Promise<void> {
  const { gameViewMgr: hud, mapMgr, roleEntity } = match;
  const { cameraScript, camera, curMap } = mapMgr;
  cameraScript.setTarget(roleEntity.model, "role", true, false);
  cameraScript.IsEnter = true;
  if (AppConfig.skipStart) return;
  // The camera's usual position is the end of the flight.
  cameraScript.clearFixedAni();
  cameraScript.IsEnter = false;
  const { position, rotation } = camera.transform;
  const { entranceInitCameraPosition, entranceInitCameraRotation } = curMap.sceneCfg;
  const entrance = {
    position: new Vector3(...entranceInitCameraPosition!),
    rotationEuler: new Vector3(...entranceInitCameraRotation!),
  };
  assign(camera.transform, entrance);
  await course.after(hud.showGuideTxtBoard());
  hud.hideGuideTxtBoard();
  await course.wait(LOOKING_TIME);
  assign(camera.transform, { position, rotation });
  arriveFrom(camera, entrance, FLIGHT_TIME, CURVE_OFFSET);
  await course.wait(FLIGHT_TIME);
  cameraScript.clearFixedAni();
  cameraScript.IsEnter = true;
}
