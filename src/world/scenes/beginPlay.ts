import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { LevelMap } from "../map/LevelMap.ts";
import { lookOut } from "./lookOut.ts";
import { mayPlay } from "./mayPlay.ts";
import type { SceneMode } from "./SceneMode.ts";

/** Time in which no hider can use skills, in ms. */
const SKILL_BLOCK_TIME = 5000;

/** Starts play: all characters continue, and the camera follows the player. */
export function beginPlay(map: LevelMap, mode: SceneMode, catcher: GameEntity): void {
  const { mapMgr } = map;
  const { gameMgr, cameraScript } = mapMgr;
  for (const hider of gameMgr.playerCampEntities) {
    const hidden = hider.stateSystem.isHide;
    hider.model.active = !hidden;
    hider.resetAni();
    if (!mayPlay(hider)) continue;
    hider.skillSystem.blockSkillWindow(SKILL_BLOCK_TIME);
    hider.setPause(false);
  }
  if (!lookOut(gameMgr)) mode.addCameraControl();
  map.birth.release(catcher.model);
  catcher.model.active = catcher.checkOb = true;
  catcher.setPause(!mayPlay(catcher));
  // The player may have moved.
  cameraScript.IsEnter = true;
  cameraScript.clearFixedAni();
  map.toMainCamera();
}
