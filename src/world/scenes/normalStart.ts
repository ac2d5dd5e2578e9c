import { AppConfig } from "../../core/AppConfig.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { LevelMap } from "../map/LevelMap.ts";
import { hudParts } from "./hudParts.ts";
import { playBossBorn } from "./playBossBorn.ts";
import type { SceneMode } from "./SceneMode.ts";
import { walkIn } from "./walkIn.ts";

/** ms in which the hiders may look about before the catcher is born. */
const HEAD_START = 6000;
/** ms before that film in which it grows dark: a cut would seem to be a fault. */
const DARK = 250;

/** The opening of a match in which the player hides. */
export async function normalStart(map: LevelMap, mode: SceneMode): Promise<void> {
  const { cameraScript } = map.mapMgr;
  cameraScript.setCameraPos(...map.sceneCfg.roleInitCameraRtParam);
  if (!AppConfig.skipStart) {
    const { gameViewMgr: hud, screens } = map.mapMgr.gameMgr;
    hudParts.hideAll(hud);
    const shot = await walkIn(map, mode, ["openingHider", "noWayOut"]);
    shot.findByName("cam_slot")!.destroy();
    cameraScript.IsEnter = true;
    cameraScript.clearFixedAni();
    map.toMainCamera();
    hudParts.show(hud, "showBtnBox", "showRocker", "showBuffBox", "showHeadIconsWithAni", "showJewelBox");
    mode.addCameraControl();
    mode.addRockerControl();
    await matchTimer.wait(HEAD_START - DARK, mode);
    void screens.playDarkPageAni(true, DARK, 0);
    await matchTimer.wait(DARK, mode);
    // The film begins in a dark of its own.
    void screens.playDarkPageAni(false, DARK);
  }
  await playBossBorn(map, mode);
}
