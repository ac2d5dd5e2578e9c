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

/** Brings one service up. */
export type StartStep = () => unknown;

/** Sizes of all pictures: layouts can't be built without them. */
const PICTURE_SIZES = "res/pictures.json";

/** ms before it is asked for again. */
const RETRY = 2000;

/** Folders that a mini-game channel fetches from the content server, below a folder of its own. */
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

/** Starts the game: the services in the order in which they are given, then the first screen. */
export class GameMain {
  private steps: readonly StartStep[];
  /** Whether the game stands still because nobody sees it. */
  private hidden = false;

  /** `tellTrouble` is called whenever the first file doesn't come; it is asked for until it does. */
  constructor(steps: readonly StartStep[], tellTrouble: () => void = () => {}) {
    this.steps = steps;
    stage.bgColor = maskColor;
    if (services.platform.isTaldra) loader.limit = 20;
    if (device.query("debug") === "true") AppConfig.DebugLog = true;
    if (StageConfig.stat || device.query("stat") === "true") showStatistics();
    void this.loadPictureLists(tellTrouble).then(() => this.onConfigLoaded());
  }

  onConfigLoaded(): void {
    pictures.setManifest(loader.get(PICTURE_SIZES) ?? {});
    this.initCDNConfig();
    // One service that fails doesn't keep the player out.
    for (const step of this.steps) callSafely(undefined, step, [], "start");
    UIManager.initMaskBox();
    services.platform.onShow(() => this.comeBack());
    services.platform.onHide(() => this.goAway());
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

  private async loadPictureLists(tellTrouble: () => void): Promise<void> {
    const lists = [PICTURE_SIZES, LOOSE_PICTURES].map((url) => ({ url, type: "json" as const }));
    while (!(await loader.load(lists))) {
      tellTrouble();
      await runningTimer.wait(RETRY, this);
    }
  }

  private goAway(): void {
    if (this.hidden) return;
    this.hidden = true;
    timer.pause();
    GlobalEvents.instance.event(EventName.GO_AWAY);
  }

  /** Wakes only what `goAway` stopped: a notice may have stopped the game too. */
  private comeBack(): void {
    if (this.hidden) timer.resume();
    this.hidden = false;
    GlobalEvents.instance.event(EventName.FOCUS_BACK_CHECK_CONTROL);
    if (!services.platform.isQuellin) return;
    debugLog("back to the game");
    GlobalEvents.instance.event(EventName.BACK_TO_FRONT);
  }
}
