import { ChannelType } from "./ChannelType.ts";
import type { NativeAdBridge } from "./NativeAdBridge.ts";

/** The store build's own part of `platform`. Its page runs `ferrunAdapter` before the game. */
export class FerrunPlatform {
  platType = ChannelType.Ferrun;
  BackStageID = "180010";

  /** The bridge is published by the game; without it nobody calls back. */
  createRewardedVideoAd(done: (watched: boolean) => void): void {
    console.log("调用视频广告");
    const { AndroidMgr } = globalThis as { AndroidMgr?: typeof NativeAdBridge };
    AndroidMgr?.instance.androidShowRewardVideo(done);
  }
}
