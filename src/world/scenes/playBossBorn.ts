import { AppConfig } from "../../core/AppConfig.ts";
import { Music } from "../../core/Music.ts";
import { SoundMgr } from "../../core/SoundMgr.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { announce } from "../../framework/match/announce.ts";
import type { LevelMap } from "../map/LevelMap.ts";
import { bearCatcher } from "./bearCatcher.ts";
import { beginPlay } from "./beginPlay.ts";
import { hudParts } from "./hudParts.ts";
import { presentMinion } from "./presentMinion.ts";
import type { SceneMode } from "./SceneMode.ts";

const LINE = "水晶已经出现。";

/** Shows the birth of a computer catcher, and starts play. */
export async function playBossBorn(map: LevelMap, mode: SceneMode): Promise<void> {
  const match = map.mapMgr.gameMgr;
  const { gameViewMgr: hud, screens } = match;
  const [catcher] = match.bossMonsterEntities;
  await matchTimer.wait(0, mode);
  if (!AppConfig.debug_instBossShow)
    await bearCatcher(map, mode, catcher, "hunterAppeared", () => SoundMgr.instance.playBGM(Music.Hide));
  beginPlay(map, mode, catcher);
  mode.isGameStarted = map.bossIsShow = true;
  presentMinion(match);
  announce(match, { headType: 1, desc: LINE });
  hud.setHeadIcons(match.playerCampEntities);
  hudParts.showHider(match);
  hud.showGuaBtn(AppConfig.gua);
  mode.addRockerControl();
  mode.startCheckObj();
  void screens.playPageAni(false);
}
