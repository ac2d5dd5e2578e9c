import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { LevelMap } from "../map/LevelMap.ts";
import { lookOut } from "./lookOut.ts";
import { mayPlay } from "./mayPlay.ts";
import type { SceneMode } from "./SceneMode.ts";

/** ms for which no hider may use skills after the birth. */
const CALM = 5000;

/** Hiders and catcher live, and the camera is the player's own again. */
export function beginPlay(map: LevelMap, mode: SceneMode, catcher: GameEntity): void {
  const { mapMgr } = map;
  const { gameMgr, cameraScript } = mapMgr;
  for (const hider of gameMgr.playerCampEntities) {
    const hidden = hider.stateSystem.isHide;
    hider.model.active = !hidden;
    hider.resetAni();
    if (!mayPlay(hider)) continue;
    hider.skillSystem.blockSkillWindow(CALM);
    hider.setPause(false);
  }
  if (!lookOut(gameMgr)) mode.addCameraControl();
  map.birth.release(catcher.model);
  catcher.model.active = catcher.checkOb = true;
  catcher.setPause(!mayPlay(catcher));
  // Where whom it follows stands by now.
  cameraScript.IsEnter = true;
  cameraScript.clearFixedAni();
  map.toMainCamera();
}
