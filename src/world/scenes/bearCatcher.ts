import { SoundMgr } from "../../core/SoundMgr.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { LevelMap } from "../map/LevelMap.ts";
import { hudParts } from "./hudParts.ts";
import type { SceneMode } from "./SceneMode.ts";

/** ms after which the light is strong enough for the catcher to stand in it. */
const RISE = 1900;
const { scare, stand, taunt } = AnimationTable.monster;

/** Everybody waits, unseen, and the player's hands are off the controls. */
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
 * The film of a catcher's birth. Answers when the stage is covered; the catcher stands in the map then, and all others
 * still wait. `onTaunt` is called when the catcher has risen.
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
  await matchTimer.wait(RISE, map);
  catcher.model.active = true;
  // It peers about, then reaches for who looks.
  catcher.playAni(scare, false, 0, false, true);
  await matchTimer.wait(scare.time, map);
  catcher.playAni(stand);
  await matchTimer.wait(6000 - RISE - scare.time, map);
  catcher.playAni(taunt);
  SoundMgr.instance.playSoundByName(catcher.roleData.monsterSkin.appearanceSound);
  onTaunt?.();
  await matchTimer.wait(taunt.time, map);
  await map.until(mapMgr.gameMgr.screens.playPageAni(true));
  birth.sp.active = false;
}
