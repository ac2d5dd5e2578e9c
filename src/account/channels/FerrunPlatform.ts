import type { NativeAdBridge } from "../NativeAdBridge.ts";
import { ChannelType } from "./ChannelType.ts";

/** The store build's own part of `platform`. `ferrunAdapter` hands it in before the game reads it. */
export class FerrunPlatform {
  platType = ChannelType.Ferrun;
  BackStageID = "180010";

  /** The game publishes the bridge. Without it no video is watched. */
  createRewardedVideoAd(done: (watched: boolean) => void): void {
    console.log("调用视频广告");
    const { AndroidMgr } = globalThis as { AndroidMgr?: typeof NativeAdBridge };
    if (AndroidMgr) AndroidMgr.instance.androidShowRewardVideo(done);
    else done(false);
  }
}
