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

/** Head start of the hiders in seconds. */
const HEAD_START = 5;
/** Time before the countdown, in ms. */
const COUNTDOWN_DELAY = 1000;
/** Start of the camera's flight. */
const ABOVE_GATE = { position: new Vector3(0, 5, 0.2), rotationEuler: new Vector3(-38, 180, 0) };
/** Times of the transition in ms. */
const DARK_TIMES = { fade: 150, delay: 24 };

/** Shows the message without adding it to the list. */
function tellSeconds(): void {
  const message = assign(new PlayerBehaviorMsg(), { headType: 1, desc: `游戏还有${HEAD_START}s开始` });
  GlobalEvents.instance.event(EventName.UpdatePlayerBehaviorMsg, message);
}

/** Shows the hiders from above the gate. The camera rises meanwhile. */
function watchHall(map: LevelMap): void {
  const { camera } = map.mapMgr;
  const { bossInitCameraPosition, bossInitCameraRotation } = map.sceneCfg;
  camera.transform.position = new Vector3(...bossInitCameraPosition);
  camera.transform.rotationEuler = new Vector3(...bossInitCameraRotation);
  arriveFrom(camera, ABOVE_GATE, COUNTDOWN_DELAY + HEAD_START * 1000);
  map.toMainCamera();
}

async function countDown(map: LevelMap): Promise<void> {
  const { gameViewMgr: hud } = map.mapMgr.gameMgr;
  hudParts.show(hud, "showHeadIconsWithAni", "showMsgBox");
  hud.playStartGameTimeAni();
  tellSeconds();
  SoundMgr.instance.playSoundByName("countDown");
  for (let second = 1; second < HEAD_START; second++) {
    await matchTimer.wait(1000, map);
    SoundMgr.instance.playSoundByName("countDownTick");
  }
  await matchTimer.wait(1000, map);
}

/** Opening of a match in which the player is the catcher: the hiders come in, and get a head start. */
export async function catcherstart(map: LevelMap, mode: SceneMode): Promise<void> {
  const { gameViewMgr: hud, screens } = map.mapMgr.gameMgr;
  if (AppConfig.skipStart) return playCatcherBossBorn(map, mode);
  hudParts.hideAll(hud);
  const shot = await walkIn(map, mode, ["openingCatcher", "openingCatcherStep"]);
  shot.findByName("cam_slot")!.destroy();
  watchHall(map);
  await matchTimer.wait(COUNTDOWN_DELAY, mode);
  await countDown(map);
  await map.until(screens.playDarkPageAni(true, DARK_TIMES.fade, DARK_TIMES.delay));
  const born = playCatcherBossBorn(map, mode);
  void screens.playDarkPageAni(false, DARK_TIMES.fade, DARK_TIMES.delay);
  return born;
}
