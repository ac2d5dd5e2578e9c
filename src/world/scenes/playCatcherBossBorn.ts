import { AppConfig } from "../../core/AppConfig.ts";
import { Music } from "../../core/Music.ts";
import { SoundMgr } from "../../core/SoundMgr.ts";
import { announce } from "../../framework/match/announce.ts";
import type { LevelMap } from "../map/LevelMap.ts";
import { bearCatcher } from "./bearCatcher.ts";
import { beginPlay } from "./beginPlay.ts";
import { hudParts } from "./hudParts.ts";
import { presentMinion } from "./presentMinion.ts";
import type { SceneMode } from "./SceneMode.ts";

/** First pitch of the camera in degrees. */
const FIRST_PITCH = 10;
const LINE = "猎物就在古堡里，至少击倒一个！";

/** Shows the birth of the player's catcher, and starts play. */
export async function playCatcherBossBorn(map: LevelMap, mode: SceneMode): Promise<void> {
  const { mapMgr } = map;
  const match = mapMgr.gameMgr;
  const { gameViewMgr: hud, screens } = match;
  const player = match.roleEntity;
  if (!AppConfig.debug_instBossShow) await bearCatcher(map, mode, player, "bossArrive");
  SoundMgr.instance.playBGM(Music.Hunt);
  // The catcher looks at the gate.
  mapMgr.cameraScript.setCameraPos(0, FIRST_PITCH);
  beginPlay(map, mode, player);
  mode.isGameStarted = map.bossIsShow = true;
  hudParts.showHunt(hud);
  hud.showGuaBtn(AppConfig.gua);
  mode.addRockerControl();
  mode.startCheckObj();
  presentMinion(match);
  announce(match, { headType: 1, desc: LINE });
  void screens.playPageAni(false);
}
