import { NativeAdBridge } from "./account/NativeAdBridge.ts";
import { platform } from "./account/platform.ts";
import { ServerCache } from "./account/server/ServerCache.ts";
import { SwitchLoader } from "./account/server/SwitchLoader.ts";
import { UmengPlatform } from "./account/UmengPlatform.ts";
import { UserData } from "./account/UserData.ts";
import { AppConfig } from "./core/AppConfig.ts";
import { fetchPicture } from "./core/fetchPicture.ts";
import { GameMain, type StartStep } from "./core/GameMain.ts";
import { GlobalEvents } from "./core/GlobalEvents.ts";
import { pictureQuality } from "./core/pictureQuality.ts";
import { services } from "./core/services.ts";
import { SoundMgr } from "./core/SoundMgr.ts";
import { StageConfig } from "./core/StageConfig.ts";
import { UIManager } from "./core/UIManager.ts";
import { assign } from "./engine/base/assign.ts";
import { reportError } from "./engine/base/reportError.ts";
import { fillDisplay } from "./engine/device/fillDisplay.ts";
import { NoGraphics } from "./engine/stage/draw/NoGraphics.ts";
import { loadFont } from "./engine/stage/draw/loadFont.ts";
import { openDisplay } from "./engine/stage/draw/openDisplay.ts";
import { pictures } from "./engine/stage/pictures.ts";
import { readPictures } from "./engine/stage/readPictures.ts";
import { ticks } from "./engine/time/ticks.ts";
import { fetchCastle } from "./fetchCastle.ts";
import { pageSplash } from "./pageSplash.ts";
import { gateScripts } from "./script/gateScripts.ts";
import { LoadingView } from "./script/LoadingView.ts";
import { LogoView } from "./script/LogoView.ts";

/** Brought up in this order, before the first screen opens. */
const steps: StartStep[] = [
  () => ServerCache.instance.init(),
  () => SwitchLoader.init(),
  // That channel counts for itself.
  () => platform.isTaldra || UmengPlatform.init(),
  () => NativeAdBridge.instance.init(),
];

LogoView.shownSince = performance.timeOrigin;
StageConfig.registerScripts(gateScripts);
assign(services, { platform, adverts: NativeAdBridge.instance, player: UserData.instance });
readPictures();
pictures.onMissing = (path) => void fetchPicture(path);

pictureQuality.watch();
const settings = {
  parent: document.body,
  showMissing: import.meta.env.DEV,
  scenePixels: () => pictureQuality.pixels,
};
const opening = openDisplay(settings).catch((error: unknown) => {
  if (error instanceof NoGraphics) pageSplash.end("浏览器不支持 WebGL 2，请更新浏览器或换一台设备");
  throw error;
});

/** No bare `await` in this module, which others import: Safari may hand it to them half done. */
async function begin(): Promise<void> {
  // Without the game's font texts show in the device's own.
  const [display] = await Promise.all([opening, loadFont().catch((error: unknown) => reportError("font", error))]);
  if (platform.isNone) fillDisplay();
  LoadingView.fetchCastle = () => fetchCastle(display);
  new GameMain(steps, () => pageSplash.say("网络连接不上，请检查网络，正在重试……"));
  pageSplash.leaveWhenReady();
  ticks.start();

  // Channels' own scripts and the browser's console reach the game through these.
  // oxlint-disable-next-line house/known-properties
  Object.assign(window, {
    GlobalEvents,
    SoundMgr,
    UIMgr: UIManager,
    AppConfig,
    UserData,
    UmengPlatform,
    AndroidMgr: NativeAdBridge,
  });
}

void begin();
