import { AppConfig } from "../core/AppConfig.ts";
import { debugLog } from "../core/debugLog.ts";
import { EventName } from "../core/EventName.ts";
import { GlobalEvents } from "../core/GlobalEvents.ts";
import { nativeRuntime, type NativeClass } from "../engine/device/nativeRuntime.ts";
import { stage } from "../engine/stage/stage.ts";
import { runningTimer } from "../engine/time/runningTimer.ts";
import { ServerConfig } from "./server/ServerConfig.ts";

/** ms between two banners, and after an interstitial before the next. */
const BANNER_TIME = 30_000;
const COOL_DOWN = 10_000;

/** What a device logs in with; `code` is -1 when it has no id. */
export interface DeviceLogin {
  code: number;
  username?: string | number;
  password?: string;
}

/** Adverts and the device's id in the store's application. Elsewhere nothing happens, and no video can be watched. */
export class NativeAdBridge {
  static readonly instance = new NativeAdBridge();
  static bridge: NativeClass | undefined;
  static ADMgr: NativeClass | undefined;

  bannerVisible = false;
  canShowInterAd = true;
  canShowInterAd2 = true;

  /** May be called again: there is one cycle of banners. */
  init(): void {
    const runtime = nativeRuntime();
    NativeAdBridge.bridge ??= runtime?.createClass("DeviceBridge");
    NativeAdBridge.ADMgr ??= runtime?.createClass("AdManager");
    this.bannerLoop();
  }

  bannerLoop(): void {
    this.createBanner();
    this.setbannerVisable(this.bannerVisible);
    runningTimer.once(BANNER_TIME, this, this.bannerLoop);
  }

  createBanner(): void {
    debugLog("banner");
    NativeAdBridge.ADMgr?.call("createBannerAd");
  }

  setbannerVisable(visible: boolean): void {
    this.bannerVisible = visible;
    NativeAdBridge.ADMgr?.call("setBannerVisible", visible);
  }

  /** Called by the home screen: adverts between screens, if the back end wants them. */
  initSwitch(): void {
    if (AppConfig.getSwitch("nativeInterstitial")) NativeAdBridge.ADMgr?.call("setInterAdEnabled", true);
  }

  showInterAd(): void {
    NativeAdBridge.ADMgr?.call("showInterAd", 2);
  }

  createVideoInterAd(): void {
    NativeAdBridge.ADMgr?.call("createInterAd", 1);
  }

  interAdCoolDown(): void {
    this.canShowInterAd = false;
    runningTimer.once(COOL_DOWN, this, this.endCoolDown);
  }

  /** @agreed */
  interAdCoolDown2(): void {
    this.canShowInterAd2 = false;
    runningTimer.once(COOL_DOWN, this, this.endCoolDown2);
  }

  /** Nothing can be touched while the video plays. `done` is called once, however often the application answers. */
  androidShowRewardVideo(done: (watched: boolean) => void): void {
    let finished = false;
    const finish = (watched: boolean) => {
      if (finished) return;
      finished = true;
      stage.allowInput(finish);
      if (!watched) GlobalEvents.instance.event(EventName.UI_SHOW_TIPS, "视频暂时无法播放，请稍后再试");
      done(watched);
    };
    if (!NativeAdBridge.ADMgr) return finish(false);
    stage.blockInput(finish);
    NativeAdBridge.ADMgr.callWithBack((json) => finish(json.trim() === "true"), "showRewardVideo");
  }

  getDeviceLogin(callback: (login: DeviceLogin) => void): void {
    debugLog("ferrun获取设备号");
    const id = this.getDeviceId();
    callback(id ? { code: 0, username: id, password: ServerConfig.devicePassword } : { code: -1 });
  }

  /** Empty without the application, or when the device keeps its id to itself. */
  getDeviceId(): string {
    const id = NativeAdBridge.bridge?.call("sendIMei");
    return typeof id === "string" ? id : "";
  }

  private endCoolDown(): void {
    this.canShowInterAd = true;
  }

  private endCoolDown2(): void {
    this.canShowInterAd2 = true;
  }
}
