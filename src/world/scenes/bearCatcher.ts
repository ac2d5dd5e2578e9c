import { SoundMgr } from "../../core/SoundMgr.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { LevelMap } from "../map/LevelMap.ts";
import { hudParts } from "./hudParts.ts";
import type { SceneMode } from "./SceneMode.ts";

/** Time until the catcher appears in the light, in ms. */
const RISING_TIME = 1900;
const { scare, stand, taunt } = AnimationTable.monster;

/** Hides and pauses all characters, and takes the controls from the player. */
function clearStage({ mapMgr }: LevelMap, mode: SceneMode): void {
  const { gameMgr } = mapMgr;
  mode.stopCheckObj();
  mode.removeRockerControl();
  mode.removeCameraControl();
  hudParts.hideAll(gameMgr.gameViewMgr);
  mapMgr.playCameraMaskAni(false);
  gameMgr.playerCampEntities[0]?.bttree?.reset();
  for (const entity of [...gameMgr.playerCampEntities, ...gameMgr.monsterCampEntities]) {
    entity.setPause(true);
    entity.model.active = false;
  }
}

/**
 * The film of a catcher's birth. It resolves when the screen is covered. The catcher stands in the map then, and all
 * other characters still wait. `onTaunt` is called when the catcher has risen.
 */
export async function bearCatcher(
  map: LevelMap,
  mode: SceneMode,
  catcher: GameEntity,
  arrival: string,
  onTaunt?: () => void,
): Promise<void> {
  const { birth, mapMgr } = map;
  clearStage(map, mode);
  birth.place(catcher.model);
  mapMgr.gameMgr.gameViewMgr.playBlackMask();
  await matchTimer.wait(330, map);
  SoundMgr.instance.playSoundByName(arrival);
  birth.sp.active = true;
  map.changeToCamera(birth.camera);
  await matchTimer.wait(RISING_TIME, map);
  catcher.model.active = true;
  // It looks around, then reaches for the camera.
  catcher.playAni(scare, false, 0, false, true);
  await matchTimer.wait(scare.time, map);
  catcher.playAni(stand);
  await matchTimer.wait(6000 - RISING_TIME - scare.time, map);
  catcher.playAni(taunt);
  SoundMgr.instance.playSoundByName(catcher.roleData.monsterSkin.appearanceSound);
  onTaunt?.();
  await matchTimer.wait(taunt.time, map);
  await map.until(mapMgr.gameMgr.screens.playPageAni(true));
  birth.sp.active = false;
}
