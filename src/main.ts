import { NativeAdBridge } from "./account/NativeAdBridge.ts";
import { platform } from "./account/platform.ts";
import { ServerCache } from "./account/ServerCache.ts";
import { SwitchLoader } from "./account/SwitchLoader.ts";
import { UmengPlatform } from "./account/UmengPlatform.ts";
import { UserData } from "./account/UserData.ts";
import { AppConfig } from "./core/AppConfig.ts";
import { GameMain, type StartStep } from "./core/GameMain.ts";
import { GlobalEvents } from "./core/GlobalEvents.ts";
import { services } from "./core/services.ts";
import { SoundMgr } from "./core/SoundMgr.ts";
import { StageConfig } from "./core/StageConfig.ts";
import { UIManager } from "./core/UIManager.ts";
import { SceneRenderer } from "./engine/space/drawing/SceneRenderer.ts";
import { loadFont } from "./engine/stage/draw/loadFont.ts";
import { openDisplay } from "./engine/stage/draw/openDisplay.ts";
import { readPictures } from "./engine/stage/readPictures.ts";
import { ticks } from "./engine/time/ticks.ts";
import { scripts } from "./scripts.ts";

/** Brought up in this order, before the first screen opens. */
const steps: StartStep[] = [
  () => ServerCache.instance.init(),
  () => SwitchLoader.init(),
  // That channel counts for itself.
  () => platform.isTaldra || UmengPlatform.init(),
  () => NativeAdBridge.instance.init(),
];

StageConfig.registerScripts(scripts);
Object.assign(services, { platform, adverts: NativeAdBridge.instance, player: UserData.instance });
readPictures();

await Promise.all([loadFont(), openDisplay({ parent: document.body, scenes: new SceneRenderer(), showMissing: import.meta.env.DEV })]);
new GameMain(steps);
ticks.start();

// Channels' own scripts and the browser's console reach the game through these.
Object.assign(window, {
  GlobalEvents,
  SoundMgr,
  UIMgr: UIManager,
  AppConfig,
  UserData,
  UmengPlatform,
  AndroidMgr: NativeAdBridge,
});
