import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import { device } from "../../engine/device/device.ts";
import { nativeRuntime } from "../../engine/device/nativeRuntime.ts";
import { runningTimer } from "../../engine/time/runningTimer.ts";
import { ChannelType } from "./ChannelType.ts";

/** Duration of a video on channels without adverts, in ms. */
const VIDEO_TIME = 100;
const VIBRATION_TIME = 15; // ms

/** Result of a channel's login. `code` is 0 on success. */
export interface PlatformLogin {
  code: number;
  /** A login code on Quellin, a record of two on Brastow. */
  qlcode?: unknown;
  taldraToken?: string;
  oskelToken?: string;
}

export interface ShareOptions {
  title?: string;
  /** Duration of sharing in ms, for channels that don't report its end. */
  time?: number;
  success?: () => void;
  fail?: () => void;
}

/** Operations of a distribution channel, with the defaults for browsers and for channels that lack an operation. */
export class DefaultPlatform {
  /** App id for the switch service. */
  BackStageID = "100101";
  /** @agreed */
  isDebug = false;
  platType: number = ChannelType.None;
  version = "1.2.1";
  isCorvin = false;
  /** Whether the channel plays real adverts. */
  declare showsAdverts: boolean;

  /** Plays a video. `done` receives whether it was watched to the end; without adverts it is true. */
  createRewardedVideoAd(done: (watched: boolean) => void, _failed?: () => void): void {
    if (nativeRuntime()) done(true);
    else runningTimer.once(VIDEO_TIME, this, () => done(true));
    GlobalEvents.instance.event(EventName.TASK_EVENT_VIDEO);
  }

  getSystemInfoSync() {
    return { ...device.info, benchmarkLevel: 100 };
  }

  getLaunchOptionsSync(): Record<string, unknown> {
    return {};
  }

  onShow(callback: () => void): void {
    device.onShow(callback);
  }

  onHide(callback: () => void): void {
    device.onHide(callback);
  }

  onShare(options: ShareOptions): void {
    options.success?.();
  }

  /** @agreed */
  hasShortcut(callback: (has: boolean) => void): void {
    callback(false);
  }

  /** Calls back only on channels with desktop shortcuts. */
  isStartupByShortcut(_callback: (started: boolean) => void): void {}

  /** Calls back only on channels with their own login. */
  login(_callback: (result: PlatformLogin) => void): void {}

  loadSubpackage(_name: string, onProgress?: (percent: number) => void): Promise<void> {
    onProgress?.(100);
    return Promise.resolve();
  }

  umenTrackEvent(_event: string, _data?: Record<string, unknown>): void {}

  /** Version for analytics events. */
  getVersionText(): string {
    return this.version;
  }

  setCustomAdVisible(_visible: boolean, _slot: number): void {}

  /** @agreed */
  createCustomAd(_options?: unknown): void {}

  /** @agreed */
  createInsertAd(_id?: unknown, _options?: unknown): void {}

  /** @agreed */
  showFeedbackButton(_options?: unknown): void {}

  /** For important taps, and when the player's character is hit. */
  vibrateShort(): void {
    device.vibrate(VIBRATION_TIME);
  }

  /** @agreed */
  setUserCloudStorage(_data: unknown): void {}

  getMenuButtonBoundingClientRect(): { top: number; bottom: number; left: number; right: number } | null {
    return null;
  }

  /** @agreed */
  createUserInfoButton(..._options: unknown[]): unknown {
    return null;
  }
}
