import { AppConfig } from "../../core/AppConfig.ts";
import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import { SoundMgr } from "../../core/SoundMgr.ts";
import { assign } from "../../engine/base/assign.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { PlayerBehaviorMsg } from "../../framework/records/PlayerBehaviorMsg.ts";
import { arriveFrom } from "../camera/arriveFrom.ts";
import type { LevelMap } from "../map/LevelMap.ts";
import { hudParts } from "./hudParts.ts";
import { playCatcherBossBorn } from "./playCatcherBossBorn.ts";
import type { SceneMode } from "./SceneMode.ts";
import { walkIn } from "./walkIn.ts";

const SECONDS = 5;
/** ms in which the prey runs before the seconds are counted. */
const LEAD = 1000;
/** Where the camera begins, with the prey below it. */
const ABOVE_GATE = { position: new Vector3(0, 5, 0.2), rotationEuler: new Vector3(-38, 180, 0) };
/** ms */
const DARK = { fade: 150, delay: 24 };

/** It is only said, and not kept among the messages. */
function tellSeconds(): void {
  const message = assign(new PlayerBehaviorMsg(), { headType: 1, desc: `游戏还有${SECONDS}s开始` });
  GlobalEvents.instance.event(EventName.UpdatePlayerBehaviorMsg, message);
}

/** From above the gate the prey is seen to run; the camera rises and looks after it. */
function watchHall(map: LevelMap): void {
  const { camera } = map.mapMgr;
  const { bossInitCameraPosition, bossInitCameraRotation } = map.sceneCfg;
  camera.transform.position = new Vector3(...bossInitCameraPosition);
  camera.transform.rotationEuler = new Vector3(...bossInitCameraRotation);
  arriveFrom(camera, ABOVE_GATE, LEAD + SECONDS * 1000);
  map.toMainCamera();
}

async function countDown(map: LevelMap): Promise<void> {
  const { gameViewMgr: hud } = map.mapMgr.gameMgr;
  hudParts.show(hud, "showHeadIconsWithAni", "showMsgBox");
  hud.playStartGameTimeAni();
  tellSeconds();
  SoundMgr.instance.playSoundByName("countDown");
  for (let second = 1; second < SECONDS; second++) {
    await matchTimer.wait(1000, map);
    SoundMgr.instance.playSoundByName("countDownTick");
  }
  await matchTimer.wait(1000, map);
}

/** The opening of a match in which the player hunts: the prey comes, and has five seconds. */
export async function catcherstart(map: LevelMap, mode: SceneMode): Promise<void> {
  const { gameViewMgr: hud, screens } = map.mapMgr.gameMgr;
  if (AppConfig.skipStart) return playCatcherBossBorn(map, mode);
  hudParts.hideAll(hud);
  const shot = await walkIn(map, mode, ["openingCatcher", "openingCatcherStep"]);
  shot.findByName("cam_slot")!.destroy();
  watchHall(map);
  await matchTimer.wait(LEAD, mode);
  await countDown(map);
  await map.until(screens.playDarkPageAni(true, DARK.fade, DARK.delay));
  const born = playCatcherBossBorn(map, mode);
  void screens.playDarkPageAni(false, DARK.fade, DARK.delay);
  return born;
}
