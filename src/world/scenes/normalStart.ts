import { AppConfig } from "../../core/AppConfig.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { LevelMap } from "../map/LevelMap.ts";
import { hudParts } from "./hudParts.ts";
import { playBossBorn } from "./playBossBorn.ts";
import type { SceneMode } from "./SceneMode.ts";
import { walkIn } from "./walkIn.ts";

/** Time that hiders have before the catcher appears, in ms. */
const HEAD_START = 6000;
/** Duration of the transition before the catcher's film, in ms. */
const DARK_TIME = 250;

/** Opening of a match in which the player hides. */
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
    await matchTimer.wait(HEAD_START - DARK_TIME, mode);
    void screens.playDarkPageAni(true, DARK_TIME, 0);
    await matchTimer.wait(DARK_TIME, mode);
    // The film begins with its own dark screen.
    void screens.playDarkPageAni(false, DARK_TIME);
  }
  await playBossBorn(map, mode);
}
