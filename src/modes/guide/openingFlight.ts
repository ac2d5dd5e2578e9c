import { AppConfig } from "../../core/AppConfig.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { Ease } from "../../engine/time/Ease.ts";
import { matchTweens } from "../../engine/time/matchTweens.ts";
import type { Match } from "../../world/Match.ts";
import type { Course } from "./Course.ts";

/** ms */
const LOOK = 1000;
const FLIGHT = 3200;
/** Draws the flight aside, past the canopy over the grail. */
const ASIDE = new Vector3(7, 7.5, 14);

/** The title, then the camera flies from the castle's entrance to the player's character. */
export async function openingFlight(match: Match, course: Course): Promise<void> {
  const { gameViewMgr: hud, mapMgr, roleEntity } = match;
  const { cameraScript, camera, curMap } = mapMgr;
  cameraScript.setTarget(roleEntity!.sp!, "role", true, false);
  cameraScript.IsEnter = true;
  if (AppConfig.skipStart) return;
  // Once it has followed, it knows where the flight ends.
  await course.wait(50);
  cameraScript.IsEnter = false;
  const { transform } = camera;
  const [end, view] = [transform.position, transform.rotationEuler];
  const start = new Vector3(...curMap.sceneCfg.entranceInitCameraPosition!);
  transform.position = start;
  transform.rotationEuler = new Vector3(...curMap.sceneCfg.entranceInitCameraRotation!);
  await course.after(hud.showGuideTxtBoard());
  hud.hideGuideTxtBoard();
  await course.wait(LOOK);
  const flight = { done: 0, pitch: transform.rotationEuler.x };
  const onStep = () => {
    const [before, after] = [start.clone().lerp(ASIDE, flight.done), ASIDE.clone().lerp(end, flight.done)];
    transform.position = before.lerp(after, flight.done);
    transform.rotationEuler = new Vector3(flight.pitch, view.y, view.z);
  };
  matchTweens.to(flight, { done: 1, pitch: view.x }, FLIGHT, { ease: Ease.sineInOut, onStep });
  await course.wait(FLIGHT);
  cameraScript.clearFixedAni();
  cameraScript.IsEnter = true;
}
