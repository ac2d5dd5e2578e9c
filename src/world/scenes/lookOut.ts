import { assign } from "../../engine/base/assign.ts";
import type { Match } from "../Match.ts";

/** Lets a hidden player look out of the hide point. Returns false if the player isn't hidden. */
export function lookOut({ mapMgr, roleEntity }: Match): boolean {
  const { stateSystem, bttree } = roleEntity;
  const hidePoint = stateSystem.isHide ? bttree?.database.getDataByName("TargetHidePoint") : undefined;
  if (!hidePoint) return false;
  const { position, rotation } = hidePoint.camera.transform;
  assign(mapMgr.camera.transform, { position, rotation });
  mapMgr.playCameraMaskAni(true);
  mapMgr.cameraScript.addCampRtControl();
  return true;
}
