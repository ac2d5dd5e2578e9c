import { AppConfig } from "../core/AppConfig.ts";
import { debugLog } from "../core/debugLog.ts";
import { EventName } from "../core/EventName.ts";
import { GlobalEvents } from "../core/GlobalEvents.ts";
import { nativeRuntime, type NativeClass } from "../engine/device/nativeRuntime.ts";
import { stage } from "../engine/stage/stage.ts";
import { runningTimer } from "../engine/time/runningTimer.ts";
import { ServerConfig } from "./server/ServerConfig.ts";

/** Time between two banners, in ms. */
const BANNER_TIME = 30_000;
/** Time after an interstitial advert before the next one, in ms. */
const INTERSTITIAL_COOLDOWN = 10_000;

/** Login data of a device. `code` is -1 without a device id. */
export interface DeviceLogin {
  code: number;
  username?: string | number;
  password?: string;
}

/** Adverts and device id in the store's application. Without it there are no adverts, and videos fail. */
export class NativeAdBridge {
  static readonly instance = new NativeAdBridge();
  static bridge: NativeClass | undefined;
  static ADMgr: NativeClass | undefined;

  bannerVisible = false;
  canShowInterAd = true;
  canShowInterAd2 = true;

  /** Starts the banners. Further calls don't start a second cycle. */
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

  /** Enables adverts between screens if the back end allows them. */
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
    runningTimer.once(INTERSTITIAL_COOLDOWN, this, this.endCoolDown);
  }

  /** @agreed */
  interAdCoolDown2(): void {
    this.canShowInterAd2 = false;
    runningTimer.once(INTERSTITIAL_COOLDOWN, this, this.endCoolDown2);
  }

  /**
   * Plays a video and blocks touches meanwhile. `done` is called once, even if the application answers several times.
   */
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

  /** Empty if the device or the application doesn't provide an id. */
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
