import { platform } from "../../account/platform.ts";
import { ServerApi } from "../../account/server/ServerApi.ts";
import { UserData } from "../../account/UserData.ts";
import { UIManager } from "../../core/UIManager.ts";
import { reportError } from "../../engine/base/reportError.ts";
import { stage } from "../../engine/stage/stage.ts";
import { runningClock } from "../../engine/time/runningClock.ts";
import { runningTimer } from "../../engine/time/runningTimer.ts";

/** ms after which a video without an answer counts as failed. */
const VIDEO_TIMEOUT = 180_000;

function play(): Promise<boolean> {
  return new Promise((resolve) => {
    platform.createRewardedVideoAd(resolve, () => {
      UIManager.showTips("现在没有可以播放的视频，请稍后再试");
      resolve(false);
    });
  });
}

/**
 * Plays a rewarded video. Resolves to true if it was watched to the end. Input is blocked meanwhile, and running trials
 * are extended by the time.
 */
export async function watchVideo(): Promise<boolean> {
  const begin = runningClock.now();
  const video = {};
  stage.blockInput(video);
  const failed = (error: unknown) => {
    reportError("rewarded video", error);
    return false;
  };
  const watched = await Promise.race([play().catch(failed), runningTimer.wait(VIDEO_TIMEOUT, video).then(() => false)]);
  runningTimer.clearAll(video);
  stage.allowInput(video);
  UserData.instance.resetTimeToThity(runningClock.now() - begin);
  if (!watched) return false;
  UserData.instance.countVideo();
  void ServerApi.reportAdWatched();
  return true;
}
