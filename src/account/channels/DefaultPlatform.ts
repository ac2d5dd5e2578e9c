import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import { device } from "../../engine/device/device.ts";
import { nativeRuntime } from "../../engine/device/nativeRuntime.ts";
import { runningTimer } from "../../engine/time/runningTimer.ts";
import { ChannelType } from "./ChannelType.ts";

/** ms that a video takes where there are no adverts. */
const VIDEO_TIME = 100;
/** ms that the device shakes at a tap or a hit. */
const SHAKE = 15;

/** What a channel's login answers; `code` is 0 when it succeeded. */
export interface PlatformLogin {
  code: number;
  /** On Quellin the login code, on Brastow a record of two. */
  qlcode?: unknown;
  taldraToken?: string;
  oskelToken?: string;
}

export interface ShareOptions {
  title?: string;
  /** ms that sharing takes, for channels that can't tell when it is done. */
  time?: number;
  success?: () => void;
  fail?: () => void;
}

/**
 * What the game asks of the channel that it runs on. These are the answers of a browser, and of every channel whose
 * own object lacks the operation.
 */
export class DefaultPlatform {
  /** The app's id at the switch service. */
  BackStageID = "100101";
  /** @agreed */
  isDebug = false;
  platType: number = ChannelType.None;
  version = "1.2.1";
  isCorvin = false;
  /** Rewarded videos are real adverts: the channel has its own way to play them. */
  declare showsAdverts: boolean;

  /** Tells `done` whether the video was watched to the end. Without adverts it always was. */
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

  /** Answers only on channels that can put the game on the desktop. */
  isStartupByShortcut(_callback: (started: boolean) => void): void {}

  /** Answers only on channels with logins of their own. */
  login(_callback: (result: PlatformLogin) => void): void {}

  loadSubpackage(_name: string, onProgress?: (percent: number) => void): Promise<void> {
    onProgress?.(100);
    return Promise.resolve();
  }

  umenTrackEvent(_event: string, _data?: Record<string, unknown>): void {}

  /** Marks the events of the analytics service. */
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

  /** For a tap that counts, and when the player's own character is hit. */
  vibrateShort(): void {
    device.vibrate(SHAKE);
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
