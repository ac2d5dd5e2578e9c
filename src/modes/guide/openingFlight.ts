import { AppConfig } from "../../core/AppConfig.ts";
import { assign } from "../../engine/base/assign.ts";
import { fixedVector } from "../../engine/space/fixedVector.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { arriveFrom } from "../../world/camera/arriveFrom.ts";
import type { Match } from "../../world/Match.ts";
import type { Course } from "./Course.ts";

/** ms */
const LOOK = 1000;
const FLIGHT = 3200;
/** Draws the flight up and aside, past the canopy over the grail. */
const ASIDE = fixedVector(5, 12, 12);

/** The title, then the camera flies from the castle's entrance to the player's character. */
export async function openingFlight(match: Match, course: Course): Promise<void> {
  const { gameViewMgr: hud, mapMgr, roleEntity } = match;
  const { cameraScript, camera, curMap } = mapMgr;
  cameraScript.setTarget(roleEntity.model, "role", true, false);
  cameraScript.IsEnter = true;
  if (AppConfig.skipStart) return;
  // It follows at once, and so tells where the flight ends.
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
  await course.wait(LOOK);
  assign(camera.transform, { position, rotation });
  arriveFrom(camera, entrance, FLIGHT, ASIDE);
  await course.wait(FLIGHT);
  cameraScript.clearFixedAni();
  cameraScript.IsEnter = true;
}
