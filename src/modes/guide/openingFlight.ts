import { AppConfig } from "../../core/AppConfig.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { Ease } from "../../engine/time/Ease.ts";
import type { Match } from "../../world/Match.ts";
import type { Course } from "./Course.ts";

/** ms */
const LOOK = 1000;
const FLIGHT = 3000;

/** The title, then the camera flies from the castle's entrance to the player's character. */
export async function openingFlight(match: Match, course: Course): Promise<void> {
  const { gameViewMgr: hud, mapMgr, roleEntity } = match;
  const { cameraScript, camera, curMap } = mapMgr;
  cameraScript.setTarget(roleEntity!.sp!, "role", true, false);
  cameraScript.IsEnter = true;
  if (AppConfig.skipStart) return;
  // Once it has followed, it knows where the flight ends.
  await course.wait(50);
  cameraScript.markCamPos();
  cameraScript.IsEnter = false;
  camera.transform.position = new Vector3(...curMap.sceneCfg.entranceInitCameraPosition!);
  camera.transform.rotationEuler = new Vector3(...curMap.sceneCfg.entranceInitCameraRotation!);
  await course.after(hud.showGuideTxtBoard());
  hud.hideGuideTxtBoard();
  await course.wait(LOOK);
  await cameraScript.toMarkPos(FLIGHT, Ease.sineInOut);
  cameraScript.clearFixedAni();
  cameraScript.IsEnter = true;
}
