import { callSafely } from "../engine/base/callSafely.ts";
import { device } from "../engine/device/device.ts";
import { loader } from "../engine/device/loader.ts";
import { pictures } from "../engine/stage/pictures.ts";
import { stage } from "../engine/stage/stage.ts";
import { runningTimer } from "../engine/time/runningTimer.ts";
import { timer } from "../engine/time/timer.ts";
import { AppConfig } from "./AppConfig.ts";
import { CommonUtils } from "./CommonUtils.ts";
import { debugLog } from "./debugLog.ts";
import { EventName } from "./EventName.ts";
import { LOOSE_PICTURES } from "./fetchPicture.ts";
import { GlobalEvents } from "./GlobalEvents.ts";
import { maskColor } from "./screens/maskColor.ts";
import { type ScreenEntry, ScreenTable } from "./ScreenTable.ts";
import { services } from "./services.ts";
import { showStatistics } from "./showStatistics.ts";
import { StageConfig } from "./StageConfig.ts";
import { UIManager } from "./UIManager.ts";

/** Starts a service. */
export type StartStep = () => unknown;

/** Sizes of all pictures, which layouts need. */
const PICTURE_SIZES = "res/pictures.json";

/** Delay before the next try, in ms. */
const RETRY_DELAY = 2000;

/** Folders that mini-game channels load from the content server. */
const REMOTE_FOLDERS = {
  quellin: [
    "headIconiii",
    "cg",
    "pieces",
    "commercializeIV",
    "commercializeiii",
    "gameiii",
    "skinIconiii",
    "loading",
    "scene",
    "soundsP2",
  ],
  taldra: ["commercializeiii", "headIconiii", "cg", "skinIconiii", "pieces", "sound"],
};

/** Starts the game: all services in order, then the first screen. */
export class GameMain {
  private steps: readonly StartStep[];
  /** Whether the game is paused in the background. */
  private hidden = false;

  /** `onLoadError`: called after each failed try to load the first files. */
  constructor(steps: readonly StartStep[], onLoadError: () => void = () => {}) {
    this.steps = steps;
    stage.bgColor = maskColor;
    if (services.platform.isTaldra) loader.limit = 20;
    if (device.query("debug") === "true") AppConfig.DebugLog = true;
    if (StageConfig.stat || device.query("stat") === "true") showStatistics();
    void this.loadPictureLists(onLoadError).then(() => this.onConfigLoaded());
  }

  onConfigLoaded(): void {
    pictures.setManifest(loader.get(PICTURE_SIZES) ?? {});
    this.initCDNConfig();
    // Continues without services that fail.
    for (const step of this.steps) callSafely(undefined, step, [], "start");
    UIManager.initMaskBox();
    services.platform.onShow(() => this.wake());
    services.platform.onHide(() => this.suspend());
    GlobalEvents.instance.on(EventName.UI_SHOW_TIPS, UIManager, UIManager.showTips);
    timer.frameOnce(1, this, () => {
      const first: ScreenEntry = AppConfig.debug_instGame ? ScreenTable.LoadingView : ScreenTable.LogoView;
      UIManager.openUI(first);
    });
  }

  initCDNConfig(): void {
    const { isQuellin, isTaldra } = services.platform;
    const channel = isQuellin ? "quellin" : isTaldra ? "taldra" : undefined;
    if (!channel) return;
    const base = `${AppConfig.CDN}${channel}/`;
    debugLog("files come from", base);
    CommonUtils.initCDNFiles(base, REMOTE_FOLDERS[channel]);
  }

  private async loadPictureLists(onLoadError: () => void): Promise<void> {
    const lists = [PICTURE_SIZES, LOOSE_PICTURES].map((url) => ({ url, type: "json" as const }));
    while (!(await loader.load(lists))) {
      onLoadError();
      await runningTimer.wait(RETRY_DELAY, this);
    }
  }

  private suspend(): void {
    if (this.hidden) return;
    this.hidden = true;
    timer.pause();
    GlobalEvents.instance.event(EventName.GO_AWAY);
  }

  /** Ends only the pause of `suspend`. */
  private wake(): void {
    if (this.hidden) timer.resume();
    this.hidden = false;
    GlobalEvents.instance.event(EventName.FOCUS_BACK_CHECK_CONTROL);
    if (!services.platform.isQuellin) return;
    debugLog("back to the game");
    GlobalEvents.instance.event(EventName.BACK_TO_FRONT);
  }
}
