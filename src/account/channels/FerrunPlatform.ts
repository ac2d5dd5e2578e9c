import type { NativeAdBridge } from "../NativeAdBridge.ts";
import { ChannelType } from "./ChannelType.ts";

/** Platform object of the store build. `ferrunAdapter` installs it before the game starts. */
export class FerrunPlatform {
  platType = ChannelType.Ferrun;
  BackStageID = "180010";

  /** Uses the bridge that the game publishes as `AndroidMgr`. Without it videos fail. */
  createRewardedVideoAd(done: (watched: boolean) => void): void {
    console.log("调用视频广告");
    const { AndroidMgr } = globalThis as { AndroidMgr?: typeof NativeAdBridge };
    if (AndroidMgr) AndroidMgr.instance.androidShowRewardVideo(done);
    else done(false);
  }
}
